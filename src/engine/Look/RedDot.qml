import QtQuick
// Something waits for the player here. It stands on the upper right corner of what it is put into.
Rectangle {
    id: dot
    x: parent.width - 18; y: -8
    width: 26; height: 26; radius: 13
    color: "#d3201a"
    border { width: 2; color: "#ffe8d8" }
    SequentialAnimation on scale {
        running: dot.visible; loops: Animation.Infinite
        NumberAnimation { to: 1.18; duration: 500 }
        NumberAnimation { to: 1; duration: 500 }
    }
}
