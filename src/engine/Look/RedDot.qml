import QtQuick
// Something waits for the player here. It stands on the upper right corner of what it is put into.
Loader {
    x: parent.width - 18; y: -8
    active: visible
    sourceComponent: Surface {
        surface: "dot"
        width: 30; height: 30
        SequentialAnimation on scale {
            loops: Animation.Infinite
            NumberAnimation { to: 1.18; duration: 500; easing.type: Easing.InOutSine }
            NumberAnimation { to: 1; duration: 500; easing.type: Easing.InOutSine }
        }
    }
}
