import QtQuick
// What somebody says. It grows with its text up to `widest`, and points to the left, to the right with `mine`, or down to
// who stands below with `above`.
Surface {
    id: bubble
    property alias text: label.text
    property real widest: 700
    property bool mine
    property bool above
    surface: above ? "bubble-above" : mine ? "bubble-mine" : "bubble"
    width: label.width + 60; height: label.height + (above ? 48 : 32)
    Label { id: label; x: bubble.above ? 30 : bubble.mine ? 22 : 38; y: 16; width: Math.min(implicitWidth, bubble.widest - 60); font.family: Theme.speech }
}
