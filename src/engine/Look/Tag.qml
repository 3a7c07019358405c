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
        width: tag.contentWidth + tag.font.pixelSize * .6
        height: tag.lineCount > 1 ? tag.contentHeight : tag.font.pixelSize * 1.25; radius: tag.font.pixelSize * .42
        color: "#d0140a08"
    }
}
