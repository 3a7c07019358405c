import QtQuick
import Look

Dialog {
    title: "Thưởng Vượt Chương"
    maskName: "CloseMask"; closeName: "Sprite_Close"
    panelWidth: 1100
    Label { objectName: "Desc"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 30 }
    CellGrid {
        objectName: "Boxes"
        width: parent.width; height: 3 * cellHeight
        lines: 1; cellWidth: width; cellHeight: 150
        AwardLine {}
    }
    Label { objectName: "CurStar"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.goldText; font { pixelSize: 30; bold: true } }
}
