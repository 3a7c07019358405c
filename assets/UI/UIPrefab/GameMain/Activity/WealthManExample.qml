import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: -50 }
        spacing: 40
        Card {
            width: 560; height: 600
            Picture { sprite: "Act_WealthMan"; width: 250; y: 60; anchors.horizontalCenter: parent.horizontalCenter }
            Label { objectName: "LabelWealthTimes"; y: 350; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 30 }
            Label { objectName: "LabelTimeLeft"; y: 398; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.goldText; font { pixelSize: 44; bold: true } }
            PushButton { objectName: "BtnWealth"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 } width: 300; text: "Dâng Lễ" }
        }
        Card {
            width: 560; height: 600
            IconButton { objectName: "IconSycee"; sprite: "Act_Bowl"; size: 250; y: 60; anchors.horizontalCenter: parent.horizontalCenter; text: "Tụ Bảo Bồn" }
            ProgressBar { objectName: "BowlProgress"; y: 392; width: 420; anchors.horizontalCenter: parent.horizontalCenter; tone: Theme.gold }
            Label { objectName: "BowlHint"; y: 446; width: 480; anchors.horizontalCenter: parent.horizontalCenter; horizontalAlignment: Text.AlignHCenter; color: Theme.softText }
        }
    }
}
