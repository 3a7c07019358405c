import QtQuick
// Something waits for the player here. It stands on the upper right corner of what it is put into.
Loader {
    x: parent.width - 18; y: -8
    active: visible
    sourceComponent: Rectangle {
        width: 26; height: 26; radius: 13
        color: "#e02a20"
        border { width: 3; color: "#ffe8d8" }
        SequentialAnimation on scale {
            loops: Animation.Infinite
            NumberAnimation { to: 1.18; duration: 500; easing.type: Easing.InOutSine }
            NumberAnimation { to: 1; duration: 500; easing.type: Easing.InOutSine }
        }
    }
}
