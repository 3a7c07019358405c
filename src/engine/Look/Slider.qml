import QtQuick
import Engine
// A value from 0 to 1 that the player sets by dragging.
Item {
    id: slider
    property real value
    width: 480; height: 76
    ProgressBar { anchors.verticalCenter: parent.verticalCenter; width: parent.width; height: 26; value: slider.value; glides: false; tone: Theme.gold }
    Surface { surface: touch.pressed ? "gold-down" : "gold"; x: slider.value * (slider.width - width); anchors.verticalCenter: parent.verticalCenter; width: 52; height: 58 }
    MouseArea {
        id: touch
        anchors.fill: parent
        preventStealing: true
        function take() {
            const wanted = Math.max(0, Math.min(1, (mouseX - 26) / (width - 52)))
            if (wanted === slider.value) return
            slider.value = wanted
            Scene.changed(slider)
        }
        onPressed: take()
        onPositionChanged: take()
    }
}
