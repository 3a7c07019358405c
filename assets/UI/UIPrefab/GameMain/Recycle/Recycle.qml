import QtQuick
import Engine
import Look

ListPage {
    title: "Lò Luyện"
    backName: "Back"
    scenery: "camp"
    Column {
        id: kinds
        property Item current
        width: 290
        spacing: 10
        Tab { objectName: "CardRecycleBtn"; group: kinds; width: 290; text: "Phân Giải Tướng" }
        Tab { objectName: "EquipRecycleBtn"; group: kinds; width: 290; text: "Phân Giải Đồ" }
        Tab { objectName: "CardRebirthBtn"; group: kinds; width: 290; text: "Trùng Sinh Tướng" }
        Tab { objectName: "EquipRebirthBtn"; group: kinds; width: 290; text: "Trùng Sinh Đồ" }
        Tab { objectName: "TreasureRebirthBtn"; group: kinds; width: 290; text: "Trùng Sinh Bảo" }
    }
    Column {
        anchors { left: parent.left; bottom: parent.bottom }
        spacing: 10
        PushButton { objectName: "Btn_CardShop"; width: 290; height: 76; text: "Chợ Thần Tướng"; LanguageSetting on text { textId: 1543 } style: "quiet" }
        PushButton { objectName: "Btn_RMShop"; width: 290; height: 76; text: "Tiệm Uy Danh"; LanguageSetting on text { textId: 1547 } style: "quiet" }
        PushButton { objectName: "Btn_Help"; width: 290; height: 76; text: "Hướng Dẫn"; style: "quiet" }
    }
    Item {
        anchors { left: kinds.right; leftMargin: 24; right: fire.left; rightMargin: 24; top: parent.top; bottom: parent.bottom }
        Surface { anchors.fill: parent; surface: "well" }
        ScrollList {
            id: list
            objectName: "List"
            anchors { fill: parent; margins: 16 }
            readonly property int columns: Math.max(1, width / 168)
            lines: columns
            cellWidth: width / columns; cellHeight: 208
            Item {
                width: list.cellWidth; height: 208
                ResourceIcon { objectName: "Icon"; x: (parent.width - width) / 2; y: 8; width: 136 }
                Stars { objectName: "Stars"; maximum: 0; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 27 }
                Surface {
                    objectName: "Toggle"; surface: "pill"; x: (parent.width + 136) / 2 - 40; y: 0; width: 48; height: 48
                    Text { anchors.centerIn: parent; text: "✔"; color: Theme.good; font.pixelSize: 32 }
                }
            }
        }
        Message { objectName: "NoHave"; anchors.centerIn: parent; color: Theme.faintText }
    }
    Item {
        id: fire
        readonly property bool empty: slots.count === 0
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: 560
        Picture { id: furnace; anchors.horizontalCenter: parent.horizontalCenter; y: fire.empty ? 90 : 0; width: fire.empty ? 420 : 210; sprite: "Recycle" }
        Item { objectName: "Furnace"; x: parent.width / 2; y: furnace.y + furnace.width * .26; scale: fire.empty ? 2 : 1.5 }
        Message { objectName: "Hint"; y: 540; text: "Chạm vào bên trái để bỏ vào lò"; color: Theme.softText }
        Item {
            objectName: "Thrown"
            y: 216; width: parent.width; height: 110
            CellGrid {
                id: slots
                objectName: "Slots"
                anchors.horizontalCenter: parent.horizontalCenter
                lines: Math.max(1, count)
                width: implicitWidth; height: implicitHeight
                cellWidth: 110; cellHeight: 110
                Item { width: 110; height: 110; ResourceIcon { objectName: "Icon"; x: 6; width: 98; named: false } }
            }
        }
        Item {
            objectName: "Preview"
            anchors { left: parent.left; right: parent.right }
            y: 342; height: parent.height - 440
            Title { anchors.horizontalCenter: parent.horizontalCenter; text: "Sẽ nhận lại" }
            AwardGrid { objectName: "ReturnParent"; anchors { top: parent.top; topMargin: 52; bottom: parent.bottom } }
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            spacing: 24
            CostRow { objectName: "Price"; anchors.verticalCenter: parent.verticalCenter; }
            PushButton { objectName: "AutoAddBtn"; width: 250; height: 88; text: "Chọn Nhanh"; style: "jade" }
            PushButton { objectName: "RecycleSucBtn"; width: 270; height: 88 }
        }
    }
}
