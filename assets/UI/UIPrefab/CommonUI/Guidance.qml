import QtQuick
import Engine
import Look

// Lies over the widget that the player is led to, as large as that, and lets his touch through. A hand points at it from
// one side, and what he finds there stands behind the hand.
Item {
    id: guidance
    property string text
    property int step
    property int side  // above, below, left, right; -1: no hand
    property real arrowX
    property real arrowY
    property real hintX
    property real hintY
    property bool glows
    z: 1
    // All else is out of reach, and looks it.
    Item {
        readonly property rect way: Qt.rect(guidance.x - 14, guidance.y - 14, guidance.width + 28, guidance.height + 28)
        x: -guidance.x; y: -guidance.y
        Rectangle { color: Theme.shade; width: Scene.width; height: parent.way.top }
        Rectangle { color: Theme.shade; y: parent.way.top; width: parent.way.left; height: parent.way.bottom - y }
        Rectangle { color: Theme.shade; x: parent.way.right; y: parent.way.top; width: Scene.width - x; height: parent.way.bottom - y }
        Rectangle { color: Theme.shade; y: parent.way.bottom; width: Scene.width; height: Scene.height - y }
    }
    Rectangle {
        visible: guidance.glows
        anchors { fill: parent; margins: -14 }
        color: "transparent"
        radius: 26
        border { width: 7; color: Theme.lit.star }
        SequentialAnimation on opacity {
            running: guidance.visible; loops: Animation.Infinite
            NumberAnimation { from: 1; to: .25; duration: 520; easing.type: Easing.InOutSine }
            NumberAnimation { from: .25; to: 1; duration: 520; easing.type: Easing.InOutSine }
        }
    }
    Item {
        id: hand
        readonly property bool upright: guidance.side < 2
        readonly property int away: guidance.side % 2 ? 1 : -1
        property real swing
        visible: guidance.side >= 0
        width: 110; height: 110
        x: guidance.arrowX + (upright ? (parent.width - width) / 2 : away > 0 ? parent.width + swing : -width - swing)
        y: guidance.arrowY + (!upright ? (parent.height - height) / 2 : away > 0 ? parent.height + swing : -height - swing)
        Picture { sprite: "Hand"; rotation: [180, 0, 90, -90][Math.max(guidance.side, 0)] }
        SequentialAnimation on swing {
            running: guidance.visible; loops: Animation.Infinite
            NumberAnimation { from: 4; to: 34; duration: 380; easing.type: Easing.OutSine }
            NumberAnimation { from: 34; to: 4; duration: 380; easing.type: Easing.InSine }
        }
    }
    Surface {
        readonly property real wantedX: hand.upright ? (parent.width - width) / 2 : hand.away > 0 ? parent.width + 160 : -width - 160
        readonly property real wantedY: !hand.upright ? (parent.height - height) / 2 : hand.away > 0 ? parent.height + 160 : -height - 160
        function within(wanted, from, length, room) { return Math.max(16 - from, Math.min(room - length - 16 - from, wanted)) }
        visible: guidance.text !== ""
        surface: "pill"
        width: hint.implicitWidth + 70; height: 76
        x: within(wantedX + guidance.hintX, guidance.x, width, Scene.width)
        y: within(wantedY + guidance.hintY, guidance.y, height, Scene.height)
        Label { id: hint; anchors.centerIn: parent; text: guidance.text; color: Theme.goldText; font { pixelSize: 34; bold: true } }
    }
}
