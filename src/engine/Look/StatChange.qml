import QtQuick
import Engine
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
    Label { id: value; anchors { right: arrow.left; rightMargin: 20; verticalCenter: parent.verticalCenter } font { pixelSize: change.letters; bold: true } }
    Label { id: arrow; x: change.still ? change.width - 4 : change.width * .6; visible: next.text !== ""; anchors.verticalCenter: parent.verticalCenter; text: "➜"; color: Theme.goldText; font.pixelSize: change.letters }
    Rectangle {
        visible: arrow.visible
        anchors { left: arrow.right; leftMargin: 16; right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
        height: parent.height - 12; radius: 10
        color: "#d6efb2"; border { color: "#7cb44e"; width: 2 }
        Label { anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter; verticalCenterOffset: 3 - 6 * Scene.swell } text: "▲"; color: Theme.good; font.pixelSize: change.letters }
    }
    Label { id: next; anchors { left: arrow.right; leftMargin: 32; verticalCenter: parent.verticalCenter } color: Theme.good; font { pixelSize: change.letters; bold: true } }
}
