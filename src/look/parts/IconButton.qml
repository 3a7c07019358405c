import QtQuick
import Engine
// A door to another page: a picture with its name below, and a red dot when something waits behind it.
Item {
    id: door
    property alias sprite: picture.sprite
    property alias grey: picture.grey
    property alias text: label.text
    property alias dot: dot.visible
    property alias ground: label.ground  // below its name
    property real size: 120  // of the picture
    property string plate    // below it, which tells doors of one kind: "coin", "blossom" or "tile"
    width: size + 24; height: size + label.height
    Item {
        id: sign
        anchors.horizontalCenter: parent.horizontalCenter
        width: door.size; height: width
        scale: touch.pressed ? .93 : 1
        Surface { visible: door.plate; anchors.fill: parent; surface: "door-" + door.plate; opacity: door.dot ? 1 : .65 }
        Picture { id: picture; anchors.centerIn: parent; width: door.size * (door.plate ? door.dot ? .78 : .68 : 1) }
        RedDot { id: dot; visible: false }
    }
    Label {
        id: label
        anchors { horizontalCenter: parent.horizontalCenter; top: sign.bottom; topMargin: -4 }
        font { pixelSize: 27; bold: true }
        horizontalAlignment: Text.AlignHCenter
    }
    TouchArea { id: touch; anchors.fill: parent }
}
