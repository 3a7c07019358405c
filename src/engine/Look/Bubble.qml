import QtQuick
// What somebody says. It grows with its text up to `widest`, and points to the left, or to the right with `mine`.
Item {
    id: bubble
    property alias text: label.text
    property real widest: 700
    property bool mine
    width: label.width + 60; height: label.height + 32
    Surface { anchors.fill: parent; surface: bubble.mine ? "bubble-mine" : "bubble" }
    Label { id: label; x: bubble.mine ? 22 : 38; y: 16; width: Math.min(implicitWidth, bubble.widest - 60); color: Theme.inkText; font.family: Theme.speech }
}
