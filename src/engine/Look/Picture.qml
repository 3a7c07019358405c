import QtQuick
import Engine
// A picture by its name.
Image {
    property string sprite
    property color tint: "white"
    property bool grey
    property real fill: 1
    source: sprite === "" ? "" : "image://sprite/" + sprite + "?" + [grey ? 1 : 0, tint, Math.round(fill * 50) / 50].join()
    sourceSize.width: width > 80 ? 128 : width > 44 ? 80 : 44
    fillMode: Image.PreserveAspectFit
    width: 108; height: width
}
