import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Column {
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: -66 }
        width: parent.width; spacing: 16
        TabScene {
            land: "terraces"; sprite: "Act_LuckySymbol"; heroes: ["13021", "14021"]; height: 390
            PushButton { objectName: "BtnHelp"; anchors { right: parent.right; rightMargin: 20 } y: 20; width: 84; text: "?"; style: "quiet" }
        }
        Message { objectName: "GetMoneyHint"; font.pixelSize: 30 }
        PushButton { objectName: "BtnLuckySymbol"; anchors.horizontalCenter: parent.horizontalCenter; width: 400 }
        Message { objectName: "Times"; color: Theme.softText }
    }
    BoxBar { objectName: "SliderProgress"; boxes: 4; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 50 } width: parent.width - 200 }
}
