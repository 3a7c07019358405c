import QtQuick
// What a step changes: a property, how much it is, and how much it will be.
Item {
    id: change
    property alias text: label.text
    property alias value: value.text
    property alias next: next.text
    property alias valueName: value.objectName
    property alias nextName: next.objectName
    property bool still  // nothing changes, and the value stands at the end
    readonly property real letters: Math.min(44, Math.max(28, height * .44))
    width: 560; height: 48
    Rectangle { anchors { fill: parent; margins: 3 } radius: 12; color: "#a0fffaee"; border { color: "#60d9a648"; width: 2 } }
    Label { id: label; x: 22; anchors.verticalCenter: parent.verticalCenter; color: Theme.softText; font.pixelSize: change.letters }
    Label { id: value; anchors { right: gain.left; rightMargin: 18; verticalCenter: parent.verticalCenter } font { pixelSize: change.letters; bold: true } }
    Surface {
        id: gain
        x: change.still ? change.width - 4 : change.width * .6; width: change.width - x - 6; height: change.height
        visible: next.text !== ""
        surface: "gain"
        Label { id: next; x: change.letters + 36; anchors.verticalCenter: parent.verticalCenter; color: Theme.good; font { pixelSize: change.letters; bold: true } }
    }
}
