import QtQuick
import Engine
// A door as large as a card: a picture, a name, and what is behind it, or why it is still closed. It fills its cell.
Item {
    id: door
    property alias sprite: picture.sprite
    property alias grey: picture.grey
    property alias title: title.text
    property bool dot  // a closed door shows none
    property alias scenery: scenery.sprite
    property string about
    property string hint  // why it is closed
    Card {
        anchors { fill: parent; margins: 12 }
        scale: touch.pressed ? .97 : 1
        Texture { id: scenery; visible: sprite !== ""; sprite: ""; clip: true; anchors { fill: parent; margins: 12; bottomMargin: 170 } opacity: door.grey ? .35 : 1 }
        Picture { id: picture; anchors { horizontalCenter: parent.horizontalCenter; bottom: title.top; bottomMargin: scenery.visible ? 44 : 10 } width: scenery.visible ? parent.width * .78 : 210; height: scenery.visible ? width : title.y - 30 }
        Title { id: title; anchors { horizontalCenter: parent.horizontalCenter; bottom: about.top; bottomMargin: 2 } width: parent.width - 20; height: 48; shrink: true; horizontalAlignment: Text.AlignHCenter; color: door.grey ? Theme.faintText : Theme.goldText }
        Label { id: about; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 } width: parent.width - 30; horizontalAlignment: Text.AlignHCenter; text: door.hint || door.about; color: door.hint ? Theme.bad : Theme.softText; font.pixelSize: 27 }
        RedDot { objectName: "Dot"; visible: door.dot && !door.grey }
    }
    TouchArea { id: touch; anchors.fill: parent }
}
