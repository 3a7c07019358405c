import QtQuick
import Look

LineUp {
    title: "Đội Hình"
    sideWidth: 620

    Thing {
        icon.width: 150
        Row {
            spacing: 20
            Label { objectName: "LevelLabel"; font.bold: true }
            Label { objectName: "VipLabel"; color: Theme.goldText; font.bold: true }
        }
        Label { objectName: "PowerLabel"; font.bold: true }
        Label { objectName: "GuildLabel"; color: Theme.softText }
    }
    Surface {
        objectName: "About"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        surface: "well"
        height: 230
        Column {
            anchors.centerIn: parent
            width: parent.width - 40; spacing: 12
            Message { objectName: "LabelCardName"; font { pixelSize: 38; bold: true } }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 24
                Label { objectName: "LabelCardCamp"; color: Theme.softText }
                Label { objectName: "LabelGetCardType"; color: Theme.softText }
            }
            Stars { objectName: "AwakenStar"; anchors.horizontalCenter: parent.horizontalCenter; maximum: 6 }
        }
    }
}
