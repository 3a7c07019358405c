import QtQuick
import Look
// Stands on the ground between a fighter's feet, and shows what is above his head.
Item {
    id: panel
    property string name
    property bool foe
    property real health: 1
    property int anger
    property int mostAnger
    property bool standsOut  // where darkness falls on the others
    property real lift  // above his head, where others are in the way
    readonly property real reach: Math.max(65, name.width / 2 + 8, icons.width / 2)  // to each side
    readonly property color tone: foe ? "#ff6a4a" : "#7ed957"
    transform: Translate { y: -panel.lift }
    Item {
        opacity: panel.parent && panel.parent.dark && !panel.standsOut ? .4 : 1
        Rectangle { x: -name.width / 2 - 8; y: -417; width: name.width + 16; height: 34; radius: 10; color: panel.foe ? "#b0480c08" : "#b00a3010" }
        Text {
            id: name
            y: -420; x: -width / 2
            text: panel.name; color: panel.foe ? "#ffd8cc" : "#e4ffd4"
            font { pixelSize: 27; bold: true }
        }
        Rectangle {
            x: -65; y: -382; width: 130; height: 17; radius: 8
            color: "#d0140a08"; border { width: 2; color: "#8a6a3a" }
            Rectangle {  // what a blow has just taken
                x: 4; y: 4; height: 9; radius: 4; color: "#fff0b0"
                width: 122 * panel.health; visible: width > 0
                Behavior on width { NumberAnimation { duration: 560; easing.type: Easing.InQuint } }
            }
            Rectangle {
                x: 4; y: 4; height: 9; radius: 4; color: panel.tone
                width: panel.health > 0 ? Math.max(6, 122 * panel.health) : 0; visible: width > 0
            }
        }
        Row {
            x: -62; y: -361; spacing: 3
            Repeater {
                model: panel.mostAnger
                Rectangle {
                    required property int index
                    width: (124 + 3) / panel.mostAnger - 3; height: 7
                    color: index >= panel.anger ? "#a0140a08" : panel.anger >= panel.mostAnger ? "#ffb020" : "#50a8ff"
                }
            }
        }
        Row {
            id: icons
            anchors.horizontalCenter: parent.left
            y: -458; spacing: 2
            Repeater {
                model: 4
                Picture {
                    required property int index
                    property string arrow
                    objectName: "Buf" + index
                    width: 36; visible: sprite
                    Picture { anchors { right: parent.right; bottom: parent.bottom; margins: -3 } width: 22; sprite: parent.arrow; visible: sprite }
                }
            }
        }
    }
}
