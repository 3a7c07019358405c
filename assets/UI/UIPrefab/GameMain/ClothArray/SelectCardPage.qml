import QtQuick
import Look

ListPage {
    title: "Chọn Tướng"
    scenery: "yard"
    ScrollList {
        objectName: "List"
        anchors.fill: parent
        cellWidth: width / Math.floor(width / 330); cellHeight: 400
        Item {
            width: parent.cellWidth; height: 400
            Card { anchors { fill: parent; margins: 8 } }
            Niche { x: 16; y: 16; width: parent.width - 32; height: 200; quality: hero.quality }
            Hero { id: hero; objectName: "Model"; x: parent.width / 2; y: 192; scale: .56; label.y: 46 }
            Tag { objectName: "FateHint"; anchors.horizontalCenter: parent.horizontalCenter; y: 14; color: Theme.goldText; font { pixelSize: 27; bold: true } }
            Label { objectName: "Kind"; anchors.horizontalCenter: parent.horizontalCenter; y: 250; width: parent.width - 40; shrink: true; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 27 }
            Label { objectName: "Change"; anchors.horizontalCenter: parent.horizontalCenter; y: 284; font { pixelSize: 27; bold: true } }
            PushButton { objectName: "BtnFight"; anchors.horizontalCenter: parent.horizontalCenter; y: 320; height: 66; text: "Ra Trận"; style: "jade" }
        }
    }
    Label { objectName: "RebirthHint"; anchors { right: parent.right; rightMargin: 130 } y: -38; text: "Trùng Sinh ở Lò Luyện trả lại nguyên liệu đã dùng cho tướng cũ, trừ Bạc tiến giai"; color: Theme.softText; font.pixelSize: 27 }
    Message { objectName: "Empty"; anchors.centerIn: parent; text: "Không còn tướng nào để thay.\nHãy chiêu mộ thêm!"; color: Theme.softText }
}
