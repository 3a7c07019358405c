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
    readonly property real letters: Math.max(28, height * .44)
    width: 560; height: 48
    Label { id: label; anchors.verticalCenter: parent.verticalCenter; color: Theme.softText; font.pixelSize: change.letters }
    Label { id: value; anchors { right: arrow.left; rightMargin: 22; verticalCenter: parent.verticalCenter } font { pixelSize: change.letters; bold: true } }
    Label { id: arrow; x: change.still ? change.width + 22 : change.width * .66; visible: next.text !== ""; anchors.verticalCenter: parent.verticalCenter; text: "➜"; color: Theme.goldText; font.pixelSize: change.letters }
    Label { id: next; anchors { left: arrow.right; leftMargin: 22; verticalCenter: parent.verticalCenter } color: Theme.good; font { pixelSize: change.letters + 2; bold: true } }
    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 2; color: Theme.gold; opacity: .3 }
}
