import QtQuick
// Turns while the game waits for an answer.
Column {
    id: waiting
    property alias text: label.text
    property alias textName: label.objectName
    spacing: 22
    Surface {
        surface: "ring"
        width: 120; height: 120
        anchors.horizontalCenter: parent.horizontalCenter
        RotationAnimation on rotation { running: waiting.visible; from: 0; to: 360; duration: 1100; loops: Animation.Infinite }
    }
    Tag { id: label; horizontalAlignment: Text.AlignHCenter; anchors.horizontalCenter: parent.horizontalCenter }
}
