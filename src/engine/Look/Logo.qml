import QtQuick
// The name of the game, as the first pages show it: in the sky above the gate.
Column {
    anchors.horizontalCenter: parent.horizontalCenter
    y: parent.height * .03; scale: .85; transformOrigin: Item.Top
    Surface { surface: "logo"; width: 1240; height: 350 }
    Text {
        anchors.horizontalCenter: parent.horizontalCenter
        text: "Tam quốc tranh hùng"
        color: "#8a1c14"
        font { pixelSize: 46; letterSpacing: 6 }
        style: Text.Outline; styleColor: "#fff0c0"
    }
}
