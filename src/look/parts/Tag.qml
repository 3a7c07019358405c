import QtQuick
import Engine
// A few words over a picture, with a dark ground that keeps them apart from it.
Label {
    id: tag
    ground: Painting.Dark
    Surface {
        z: -1
        surface: "tag"
        visible: tag.text !== ""
        anchors.centerIn: parent
        width: Math.ceil(tag.contentWidth / 8 + tag.font.pixelSize * .075) * 8
        height: tag.lineCount > 1 ? tag.contentHeight : tag.font.pixelSize * 1.25
    }
}
