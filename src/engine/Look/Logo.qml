import QtQuick
// The name of the game, as the first pages show it.
Column {
    Surface { surface: "logo"; width: 1240; height: 350 }
    Text {
        anchors.horizontalCenter: parent.horizontalCenter
        text: "Tam quốc tranh hùng"
        color: Theme.goldText
        font { pixelSize: 46; letterSpacing: 6 }
        style: Text.Outline; styleColor: "#24120e"
    }
}
