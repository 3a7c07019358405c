import QtQuick
// Swords that hop over whoever is next to be fought.
Picture {
    id: mark
    property real peak  // where they are highest
    sprite: "Icon_Fight"; width: 76
    SequentialAnimation on y {
        running: mark.visible; loops: Animation.Infinite
        NumberAnimation { from: mark.peak; to: mark.peak + 25; duration: 500; easing.type: Easing.InOutQuad }
        NumberAnimation { from: mark.peak + 25; to: mark.peak; duration: 500; easing.type: Easing.InOutQuad }
    }
}
