import QtQuick
import Engine
// A landscape behind things: "dusk", "night", "dawn" or "war"; any other name has one of its own.
Image {
    property string sprite: "dusk"
    source: "image://scenery/" + sprite
    sourceSize: Qt.size(width * Scene.pixels, height * Scene.pixels)
}
