import QtQuick
import Look

Dialog {
    panelWidth: 1100
    maskName: "MaskClose"; closeName: "BtnClose"
    ScrollList {
        objectName: "ItemParent"
        width: parent.width; most: 640
        cellWidth: width; cellHeight: 160
        Entry {
            iconName: "SprHead"
            Label { objectName: "GoodDes"; width: parent.width; color: Theme.softText; font.pixelSize: 27; lines: 2 }
        }
    }
}
