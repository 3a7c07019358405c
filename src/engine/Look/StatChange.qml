import QtQuick
// What a step changes: a property, how much it is, and how much it will be.
Item {
    id: change
    property alias text: label.text
    property alias value: value.text
    property alias next: next.text
    property alias valueName: value.objectName
    property alias nextName: next.objectName
    width: 560; height: 48
    Label { id: label; anchors.verticalCenter: parent.verticalCenter; color: Theme.softText; font.pixelSize: 28 }
    Label { id: value; anchors { right: arrow.left; rightMargin: 22; verticalCenter: parent.verticalCenter } font { pixelSize: 30; bold: true } }
    Label { id: arrow; x: change.width * .66; visible: next.text !== ""; anchors.verticalCenter: parent.verticalCenter; text: "➜"; color: Theme.goldText }
    Label { id: next; anchors { left: arrow.right; leftMargin: 22; verticalCenter: parent.verticalCenter } color: Theme.good; font { pixelSize: 32; bold: true } }
}
