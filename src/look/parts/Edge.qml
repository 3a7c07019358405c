import QtQuick
// The dark edge of a `label` on a picture, strong enough for any: two of its shadows, one to each side.
Text {
    id: edge
    property Text label
    readonly property real reach: Math.min(2, label.font.pixelSize / 17)
    z: -1
    x: -reach; y: -reach
    width: label.width; height: label.height
    text: label.styled.replace(/<.?font[^>]*>/g, ""); textFormat: label.textFormat
    font: label.font; fontSizeMode: label.fontSizeMode; minimumPixelSize: label.minimumPixelSize
    wrapMode: label.wrapMode; lineHeight: label.lineHeight
    horizontalAlignment: label.horizontalAlignment; verticalAlignment: label.verticalAlignment
    leftPadding: label.leftPadding; topPadding: label.topPadding; bottomPadding: label.bottomPadding
    color: "#24120e"; style: Text.Outline; styleColor: color
    Text {
        x: 2 * edge.reach; y: 2 * edge.reach
        width: edge.width; height: edge.height
        text: edge.text; textFormat: edge.textFormat
        font: edge.font; fontSizeMode: edge.fontSizeMode; minimumPixelSize: edge.minimumPixelSize
        wrapMode: edge.wrapMode; lineHeight: edge.lineHeight
        horizontalAlignment: edge.horizontalAlignment; verticalAlignment: edge.verticalAlignment
        leftPadding: edge.leftPadding; topPadding: edge.topPadding; bottomPadding: edge.bottomPadding
        color: edge.color; style: Text.Outline; styleColor: color
    }
}
