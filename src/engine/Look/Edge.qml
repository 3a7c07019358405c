import QtQuick
// The dark edge of a `label` on a picture, strong enough for any.
Item {
    id: edge
    property Text label
    z: -1
    Repeater {
        model: 4
        Text {
            readonly property real reach: Math.min(2, label.font.pixelSize / 17)
            x: index & 1 ? reach : -reach; y: index & 2 ? reach : -reach
            width: label.width; height: label.height
            text: label.styled.replace(/<.?font[^>]*>/g, ""); textFormat: label.textFormat
            font: label.font; fontSizeMode: label.fontSizeMode; minimumPixelSize: label.minimumPixelSize
            wrapMode: label.wrapMode; lineHeight: label.lineHeight
            horizontalAlignment: label.horizontalAlignment; verticalAlignment: label.verticalAlignment
            leftPadding: label.leftPadding; topPadding: label.topPadding; bottomPadding: label.bottomPadding
            color: "#24120e"; style: Text.Outline; styleColor: color
        }
    }
}
