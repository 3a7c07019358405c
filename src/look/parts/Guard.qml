import QtQuick
// Somebody who stands on a road until he is beaten: the "Model" with a "Name" and the "Stars" that it has brought. Who
// is next is marked. Its origin is the ground on which he stands.
Item {
    id: guard
    property bool grey
    property bool current
    property int maximum: 3
    property real room: 190  // for the name
    x: -96; y: -250; width: 192; height: 360
    Hero { objectName: "Model"; x: 96; y: 250; scale: guard.current ? 1.25 : 1; grey: guard.grey; flip: true }
    Tag {
        objectName: "Name"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 268; width: guard.room; height: 32; shrink: true; horizontalAlignment: Text.AlignHCenter
        color: guard.grey ? Theme.softText : Theme.text
        font { pixelSize: 27; bold: true }
    }
    Stars { objectName: "Stars"; visible: !guard.grey; anchors.horizontalCenter: parent.horizontalCenter; y: 298; maximum: guard.maximum; font.pixelSize: 38 }
    FightMark { visible: guard.current; anchors.horizontalCenter: parent.horizontalCenter; peak: -134 }
}
