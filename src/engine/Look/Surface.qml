import QtQuick
import Engine
// What things stand on, drawn once for each size.
Image {
    property string surface
    source: width > 0 && height > 0 ? "image://surface/" + surface : ""
    sourceSize: Qt.size(Math.round(width * Scene.pixels), Math.round(height * Scene.pixels))
}
