import QtQuick
import Engine
// Something waits for the player here. It stands on the upper right corner of what it is put into.
Loader {
    x: parent.width - 18; y: -8
    active: visible
    sourceComponent: Surface {
        surface: "dot"
        width: 30; height: 30
        scale: 1 + .18 * Scene.swell
    }
}
