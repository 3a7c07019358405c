import QtQuick
// An award in a list: what it is for and how far the player is, the things that it brings, and the one button that
// suits its state. It fills its cell.
Item {
    width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
    Card {
        anchors { fill: parent; margins: 6 }
        Column {
            anchors { left: parent.left; leftMargin: 28; right: awards.left; rightMargin: 16; verticalCenter: parent.verticalCenter }
            spacing: 10
            Label { objectName: "Name"; width: parent.width; color: Theme.goldText; font { pixelSize: 30; bold: true } lines: 2 }
            ProgressBar { objectName: "Progress"; width: Math.min(parent.width, 340) }
        }
        AwardStrip { id: awards; anchors { right: side.left; rightMargin: 12; verticalCenter: parent.verticalCenter } }
        Item {
            id: side
            anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
            width: 210; height: 80
            PushButton { objectName: "BtnGet"; width: parent.width; text: "Nhận"; dot: true }
            PushButton { objectName: "BtnGo"; width: parent.width; text: "Đến"; style: "quiet" }
            Label { objectName: "Wait"; anchors.centerIn: parent; text: "Chưa đạt"; color: Theme.faintText }
            Label { objectName: "HasGet"; anchors.centerIn: parent; text: "Đã nhận"; color: Theme.good; font.bold: true }
        }
    }
}
