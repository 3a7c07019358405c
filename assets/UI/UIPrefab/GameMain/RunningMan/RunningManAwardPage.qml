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
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Card {
                anchors { fill: parent; margins: 6 }
                Title { objectName: "Title"; x: 36; anchors.verticalCenter: parent.verticalCenter }
                AwardStrip { anchors { right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter } }
            }
        }
    }
    Label { objectName: "CurStar"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.goldText; font { pixelSize: 30; bold: true } }
}
