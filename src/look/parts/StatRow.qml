import QtQuick
// A property and its value: on the left what it is, on the right how much.
Item {
    property alias text: label.text
    property alias value: value.text
    property alias valueName: value.objectName
    width: 360; height: 44
    Label { id: label; anchors.verticalCenter: parent.verticalCenter; color: Theme.softText }
    Label { id: value; anchors { right: parent.right; verticalCenter: parent.verticalCenter } font.bold: true }
    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 2; color: Theme.gold; opacity: .2 }
}
