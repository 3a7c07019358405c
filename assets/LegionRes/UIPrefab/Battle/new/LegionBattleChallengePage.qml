import QtQuick
import Look

Dialog {
    title: "Chọn Số Sao"
    panelWidth: 1180
    maskName: "BlackBG"; closeName: "BtnClose"

    component Goal: Card {
        id: choice
        required property int stars
        property string text
        width: 330; height: 330
        Stars { anchors.horizontalCenter: parent.horizontalCenter; y: 40; value: choice.stars; maximum: choice.stars; font.pixelSize: 70 }
        Title { anchors.horizontalCenter: parent.horizontalCenter; y: 140; text: choice.text }
        PushButton { objectName: "ChallengeBtn" + choice.stars; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 30 } text: "Khiêu Chiến"; style: choice.stars == 3 ? "gold" : "jade" }
        Label { objectName: "LockTip" + choice.stars; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 50 } text: "Đã đạt"; color: Theme.good; font.bold: true }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 30
        Goal { stars: 1; text: "Dễ" }
        Goal { stars: 2; text: "Vừa" }
        Goal { stars: 3; text: "Khó" }
    }
}
