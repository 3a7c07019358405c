import QtQuick
// One entry of a list: the "Icon" of a thing, its "Name" with what else is to be said of it below, and at the side
// what can be done with it. It fills its cell.
Item {
    default property alias lines: lines.data
    property alias side: side.data
    property alias iconName: icon.objectName
    property alias iconEnabled: icon.enabled  // false where a touch on the icon chooses the entry
    property alias dot: dot.visible
    property alias rank: card.rank
    width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
    Card {
        id: card
        anchors { fill: parent; margins: 8 }
        quality: icon.quality
        RedDot { id: dot; visible: false; x: parent.width - 44; y: 14 }
        ResourceIcon { id: icon; objectName: "Icon"; named: false; x: 16; y: 16; width: parent.height - 32 }
        Column {
            id: lines
            anchors { left: icon.right; leftMargin: 22; right: side.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            spacing: 2
            Title {
                id: title
                objectName: "Name"
                width: parent.width; shrink: true; font.pixelSize: 32
                text: icon.name; color: icon.name ? Theme.quality[icon.quality] : Theme.text
            }
        }
        Row {
            id: side
            anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
            spacing: 12
        }
    }
}
