import QtQuick
import Engine
// One thing of any kind: a frame in its quality's colour, its picture, how many, and its name below.
Surface {
    id: icon
    property alias sprite: picture.sprite
    property alias grey: picture.grey
    property alias count: count.text
    property alias name: name.text
    property alias dot: dot.visible
    property int quality: 1
    property bool framed: true   // false where it alone is in view
    property bool named: framed  // false where the name stands elsewhere
    property bool fragment     // only a piece of it
    property real beside: 44   // how much wider its name may be
    surface: !framed ? "" : grey ? "#77716a" : Theme.bright[quality]
    width: 108; height: width
    Picture { id: picture; anchors.centerIn: parent; width: icon.width * (Scene.isPortrait(sprite) ? .93 : .8) }
    Tag {
        id: count
        visible: icon.framed
        z: 1  // over a light around the frame
        anchors { right: parent.right; rightMargin: 9; bottom: parent.bottom; bottomMargin: 3 }
        scale: Math.min(1, (icon.width - 16) / implicitWidth); transformOrigin: Item.BottomRight
        font { pixelSize: 27; bold: true }
    }
    Label {
        id: name
        z: 1
        ground: Scene.under(icon.parent)?.ground ?? Painting.Picture
        visible: icon.named && text !== ""
        anchors { top: parent.bottom; topMargin: 8; horizontalCenter: parent.horizontalCenter }
        width: icon.width + icon.beside; horizontalAlignment: Text.AlignHCenter
        lineHeightMode: Text.FixedHeight; lineHeight: 29  // a sign of another font makes none of them taller
        color: Theme.quality[icon.quality]
        font { family: Theme.heading; bold: true }
    }
    Loader {
        x: 5; y: 2
        active: icon.fragment
        sourceComponent: Picture { sprite: "6000"; width: icon.width * .3 }
    }
    RedDot { id: dot; visible: false }
}
