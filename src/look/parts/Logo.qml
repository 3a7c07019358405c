import QtQuick
// The name of the game, as the first pages show it: in the sky above the gate.
Column {
    anchors.horizontalCenter: parent.horizontalCenter
    y: parent.height * .03; scale: .85; transformOrigin: Item.Top
    Surface { surface: "logo"; width: 1240; height: 350 }
    Label {
        anchors.horizontalCenter: parent.horizontalCenter
        text: "Tam quốc tranh hùng"
        color: Theme.goldText
        font { pixelSize: 46; letterSpacing: 6 }
    }
}
