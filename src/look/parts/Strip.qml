import QtQuick
// The name of a thing along the upper edge of its card, on the colour of its `quality`.
Surface {
    property int quality: 1
    property alias text: title.text
    property alias textName: title.objectName
    surface: "strip-" + Theme.quality[quality]
    x: 4; y: 4; width: parent.width - 8; height: 50
    Title {
        id: title
        anchors.centerIn: parent
        width: parent.width - 24; height: 40; shrink: true; horizontalAlignment: Text.AlignHCenter
        color: Theme.text; font.pixelSize: 29
    }
}
