import QtQuick
import Look

Dialog {
    property alias listName: list.objectName
    title: "Phần Thưởng"
    panelWidth: 1380
    maskName: "MaskClose"; closeName: "Close"
    ScrollList {
        id: list
        objectName: "ItemParam"
        width: parent.width; most: 700
        cellWidth: width; cellHeight: 216
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Card {
                anchors { fill: parent; margins: 6 }
                Title { objectName: "Index"; x: 28; width: 420; anchors.verticalCenter: parent.verticalCenter }
                Item { x: 460; y: 12; width: parent.width - 480; height: 182; AwardRow { objectName: "Grid" } }
            }
        }
    }
}
