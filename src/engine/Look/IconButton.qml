import QtQuick
import Engine
// A door to another page: a picture with its name below, and a red dot when something waits behind it.
Item {
    id: door
    property alias sprite: picture.sprite
    property alias grey: picture.grey
    property alias text: label.text
    property alias dot: dot.visible
    property real size: 120  // of the picture
    width: size + 24; height: size + label.font.pixelSize + 16
    Surface {
        id: medal
        surface: "medal"
        anchors.horizontalCenter: parent.horizontalCenter
        width: door.size; height: width
        scale: touch.pressed ? .93 : 1
        Picture { id: picture; anchors.centerIn: parent; width: door.size * .78 }
        RedDot { id: dot; visible: false }
    }
    Label {
        id: label
        anchors { horizontalCenter: parent.horizontalCenter; top: medal.bottom; topMargin: -2 }
        font { pixelSize: door.size > 100 ? 27 : 22; bold: door.size > 100 }
        horizontalAlignment: Text.AlignHCenter
        style: Text.Outline; styleColor: "#c0000000"
    }
    TouchArea { id: touch; anchors.fill: parent }
}
