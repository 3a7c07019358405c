import QtQuick
import Look

ListPage {
    title: "Vật Phẩm"
    backName: "BackBtn"
    scenery: "camp"
    ScrollList {
        objectName: "CardItemParent"
        anchors { fill: parent; topMargin: 14 }
        company: ["12171", "12041"]
        cellWidth: width / 2; cellHeight: 157
        Entry {
            Label { objectName: "Desc"; width: parent.width; color: Theme.softText; font.pixelSize: 27; lines: 2 }
            side: [
                PushButton { objectName: "Use"; text: "Dùng"; width: 166 },
                PushButton { objectName: "GoUrl"; style: "jade"; width: 212 }
            ]
        }
    }
    Message { objectName: "NoHave"; anchors.centerIn: parent; text: "Túi đồ còn trống"; color: Theme.faintText }
    Label { objectName: "BagCapacity"; anchors { right: parent.right; rightMargin: 130 } y: -38; font.pixelSize: 27 }
}
