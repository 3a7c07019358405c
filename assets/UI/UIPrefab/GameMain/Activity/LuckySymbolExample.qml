import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    PushButton { objectName: "BtnHelp"; anchors.right: parent.right; width: 84; text: "?"; style: "quiet" }
    Column {
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: -70 }
        width: parent.width; spacing: 24
        Picture {
            sprite: "Act_LuckySymbol"; width: 260; anchors.horizontalCenter: parent.horizontalCenter
            SequentialAnimation on scale {
                running: visible; loops: Animation.Infinite
                NumberAnimation { to: 1.05; duration: 1100; easing.type: Easing.InOutSine }
                NumberAnimation { to: 1; duration: 1100; easing.type: Easing.InOutSine }
            }
        }
        Message { objectName: "GetMoneyHint"; font.pixelSize: 32 }
        PushButton { objectName: "BtnLuckySymbol"; anchors.horizontalCenter: parent.horizontalCenter; width: 400 }
        Message { objectName: "Times"; color: Theme.softText }
    }
    BoxBar { objectName: "SliderProgress"; boxes: 4; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 62 } width: parent.width - 200 }
}
