import QtQuick
import Look

ListPage {
    title: "Thức Tỉnh"
    backName: "BackBtn"
    scenery: "camp"
    ScrollList {
        objectName: "CardItemParent"
        anchors { fill: parent; topMargin: 14 }
        company: ["12171", "12081"]
        cellWidth: width / 2; cellHeight: 157
        Entry {
            Label { objectName: "Pro"; width: parent.width; color: Theme.softText; font.pixelSize: 27; lines: 2 }
            side: PushButton { objectName: "SellBtn"; text: "Bán"; width: 150; style: "quiet" }
        }
    }
    Message { objectName: "NoHave"; anchors.centerIn: parent; text: "Chưa có đạo cụ thức tỉnh nào"; color: Theme.faintText }
    Label { objectName: "BagCapacity"; anchors { right: parent.right; rightMargin: 130 } y: -38; font.pixelSize: 27 }
}
