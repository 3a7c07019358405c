import QtQuick
// What somebody says. It grows with its text up to `widest`, and points to the left, or to the right with `mine`.
Surface {
    id: bubble
    property alias text: label.text
    property real widest: 700
    property bool mine
    surface: mine ? "bubble-mine" : "bubble"
    width: label.width + 60; height: label.height + 32
    Label { id: label; x: bubble.mine ? 22 : 38; y: 16; width: Math.min(implicitWidth, bubble.widest - 60); font.family: Theme.speech }
}
