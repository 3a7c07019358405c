import QtQuick
import Engine
// What things stand on, by name: drawn once for each size.
Image {
    property string surface
    source: "image://surface/" + surface
    sourceSize: Qt.size(width * Scene.pixels, height * Scene.pixels)
}
