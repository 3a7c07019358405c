import QtQuick
import Engine
import Look

Page {
    lasting: true
    Texture { objectName: "Texture_BG"; anchors.fill: parent; sprite: "omen"; TouchArea { anchors.fill: parent } }
    CellGrid {
        id: places
        readonly property bool isCrowd: count > 2
        objectName: "TenNode"
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: isCrowd ? -40 : -70 }
        lines: Math.min(count, 6); centred: true
        width: implicitWidth; height: implicitHeight
        cellWidth: isCrowd ? 300 : 620; cellHeight: isCrowd ? 440 : 760
        Item {
            width: places.cellWidth; height: places.cellHeight
            Item { objectName: "Light"; anchors.centerIn: parent; scale: places.isCrowd ? .7 : 2.4 }
            Item {
                objectName: "Card"
                anchors.fill: parent
                Hero { objectName: "Model"; x: parent.width / 2; y: parent.height - (places.isCrowd ? 112 : 190); scale: places.isCrowd ? 1.1 : 2.4 }
                ResourceIcon { objectName: "Equip"; anchors.centerIn: parent; width: 260; named: false }
                Column {
                    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                    Label { objectName: "Name"; anchors.horizontalCenter: parent.horizontalCenter; font { pixelSize: places.isCrowd ? 32 : 54; bold: true } }
                    Label { objectName: "influence"; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter }
                    Label { objectName: "GoodsNum"; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.star; font { pixelSize: 46; bold: true } }
                }
            }
        }
    }
    Item {
        objectName: "ObjShowLater"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 190
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 36 }
            spacing: 50
            PushButton { objectName: "Btn_Exit"; text: "Quay Lại"; style: "quiet" }
            Row {
                objectName: "Recruit"
                spacing: 24
                PushButton { objectName: "Btn_Again"; text: "Chiêu Mộ Tiếp" }
                Column {
                    anchors.verticalCenter: parent.verticalCenter
                    CostRow { objectName: "Money" }
                    Label { objectName: "TipColor"; font.pixelSize: 27 }
                }
            }
        }
    }
}
