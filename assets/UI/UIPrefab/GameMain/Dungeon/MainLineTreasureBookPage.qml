import QtQuick
import Look

ListPage {
    title: "Tầm Bảo Thư"
    scenery: "road"
    ScrollList {
        objectName: "Fragments"
        anchors { fill: parent; topMargin: 14 }
        lines: 2; cellWidth: width / 2; cellHeight: 206
        Entry {
            Label { objectName: "Has"; color: Theme.softText; font.pixelSize: 27 }
            Label { objectName: "Places"; width: parent.width; lines: 2; color: Theme.softText; font.pixelSize: 27 }
            side: Column {
                spacing: 8
                PushButton { objectName: "BtnSweep"; text: "Quét"; width: 170 }
                PushButton { objectName: "BtnGo"; text: "Đến"; style: "quiet"; width: 170 }
            }
        }
    }
}
