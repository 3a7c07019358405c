import QtQuick
// The name of the game, as the first pages show it.
Column {
    spacing: 10
    Text {
        anchors.horizontalCenter: parent.horizontalCenter
        text: "THẺ TƯỚNG"
        color: Theme.goldText
        font { pixelSize: 150; weight: Font.Black; letterSpacing: 8 }
        style: Text.Outline; styleColor: "#5a1512"
    }
    Text {
        anchors.horizontalCenter: parent.horizontalCenter
        text: "Tam quốc tranh hùng"
        color: Theme.text
        font { pixelSize: 46; letterSpacing: 6 }
        style: Text.Raised; styleColor: "black"
    }
}
