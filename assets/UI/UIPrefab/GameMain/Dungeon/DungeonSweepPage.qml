import QtQuick
import Look

Dialog {
    title: "Quét Ải"
    panelWidth: 1240
    buttons: [
        PushButton { objectName: "BtnClose"; text: "Xong"; style: "quiet" },
        PushButton { objectName: "BtnAgain"; text: "Quét Tiếp" }
    ]
    ScrollList {
        objectName: "Fights"
        width: parent.width; height: 620
        lines: 1; cellWidth: width; cellHeight: 206
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Card {
                anchors { fill: parent; margins: 6 }
                Column {
                    x: 28; anchors.verticalCenter: parent.verticalCenter
                    width: 300; spacing: 6
                    Title { objectName: "Number" }
                    CostRow { objectName: "Exp"; sprite: "5" }
                    CostRow { objectName: "Money"; sprite: "Icon_Money" }
                }
                Item { x: 330; y: 6; width: parent.width - 350; height: 182; AwardRow { objectName: "Awards" } }
            }
            NumberAnimation on opacity { from: 0; to: 1; duration: 250 }
        }
    }
}
