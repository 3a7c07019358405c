import QtQuick
import Engine
// A score that opens chests on its way: "Box0", "Box1" ..., each `at` its place from 0 to 1.
ProgressBar {
    id: bar
    property int boxes: 5
    height: 26
    Repeater {
        model: bar.boxes
        IconButton {
            property real at
            objectName: "Box" + index
            size: 92
            ground: Scene.under(bar.parent)?.ground ?? Painting.Picture  // not the groove
            x: at * bar.width - width / 2; y: -54
        }
    }
}
