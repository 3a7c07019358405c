import QtQuick
// A box to tick, with its text beside it.
Choice {
    id: toggle
    property alias text: label.text
    implicitWidth: label.text === "" ? 76 : label.x + label.implicitWidth
    implicitHeight: 76
    Rectangle {
        x: 12; width: 52; height: 52; radius: 12
        anchors.verticalCenter: parent.verticalCenter
        color: "#80000000"
        border { width: 3; color: toggle.checked ? Theme.goldText : "#8c6a33" }
        Text { visible: toggle.checked; anchors.centerIn: parent; text: "✓"; color: Theme.goldText; font { pixelSize: 40; bold: true } }
    }
    Label { id: label; x: 80; anchors.verticalCenter: parent.verticalCenter }
}
