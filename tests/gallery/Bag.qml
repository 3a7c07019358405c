import QtQuick
import Look

ListPage {
    title: "Túi Đồ"
    tabs: [Tab { text: "Đạo Cụ"; checked: true }, Tab { text: "Mảnh"; dot: true }]
    ScrollList {
        objectName: "List"
        anchors.fill: parent
        cellWidth: width / 2; cellHeight: 168
        Entry {
            Label { objectName: "Note"; width: parent.width; color: Theme.softText; font.pixelSize: 25 }
            side: PushButton { objectName: "BtnUse"; text: "Dùng"; style: "jade"; width: 160 }
        }
    }
}
