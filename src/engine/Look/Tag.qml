import QtQuick
import Engine
// A few words over a picture, with a dark ground that keeps them apart from it.
Label {
    id: tag
    ground: Painting.Dark
    Rectangle {
        z: -1
        visible: tag.text !== ""
        anchors.centerIn: parent
        width: Math.min(tag.implicitWidth, tag.width) + tag.font.pixelSize * .6
        height: tag.font.pixelSize * 1.25; radius: height / 3
        color: "#d0140a08"
    }
}
