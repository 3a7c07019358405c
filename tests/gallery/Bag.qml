import QtQuick
import Look

ListPage {
    title: "Túi Đồ"
    tabs: [Tab { text: "Đạo Cụ"; checked: true }, Tab { text: "Mảnh"; dot: true }]
    ScrollList {
        id: list; objectName: "List"
        anchors.fill: parent
        cellWidth: width / 2; cellHeight: 168
        Item {
            width: list.cellWidth; height: list.cellHeight
            Card {
                anchors { fill: parent; margins: 8 }
                ResourceIcon { id: icon; objectName: "Icon"; x: 16; anchors.verticalCenter: parent.verticalCenter; width: 120 }
                Column {
                    anchors { left: icon.right; leftMargin: 22; right: use.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
                    Label { objectName: "Name"; width: parent.width; shrink: true; font { pixelSize: 32; bold: true } }
                    Label { objectName: "Note"; width: parent.width; color: Theme.softText; font.pixelSize: 25; maximumLineCount: 2; elide: Text.ElideRight }
                }
                PushButton { id: use; objectName: "BtnUse"; anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter } width: 160; text: "Dùng"; style: "jade" }
            }
        }
    }
}
