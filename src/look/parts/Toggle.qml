import QtQuick
// A box to tick, with its text beside it.
Choice {
    id: toggle
    property alias text: label.text
    property alias labelName: label.objectName
    width: text === "" ? 76 : label.x + label.implicitWidth; height: 76
    Surface {
        surface: "well"
        x: 12; width: 52; height: 52
        anchors.verticalCenter: parent.verticalCenter
        Text { visible: toggle.checked; anchors.centerIn: parent; text: "✔"; color: Theme.goldText; font.pixelSize: 36 }
    }
    Label { id: label; x: 80; anchors.verticalCenter: parent.verticalCenter }
}
