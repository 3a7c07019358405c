import QtQuick
import Look
// Stands on the ground between a fighter's feet, and shows what is above his head.
Item {
    id: panel
    property string name
    property int quality
    property bool foe
    property real health: 1
    property int anger
    property int mostAnger
    property real lift  // above his head, where others are in the way
    readonly property real reach: Math.max(65, name.width / 2 + 8, icons.width && icons.x + icons.width)  // to each side
    readonly property color tone: foe ? Theme.lit.bad : Theme.lit.good
    transform: Translate { y: -panel.lift }
    Rectangle { x: -name.width / 2 - 8; y: -393; width: name.width + 16; height: 32; radius: 10; color: "#78140a08" }
    Text {
        id: name
        y: -396; x: -width / 2
        text: panel.name; color: Qt.tint(Theme.bright[Math.min(panel.quality, 7)], "#50ffffff")
        font { pixelSize: 25; bold: true } 
    }
    Rectangle {
        x: -65; y: -360; width: 130; height: 17; radius: 8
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
        x: -62; y: -339; spacing: 3
        Repeater {
            model: panel.mostAnger
            Rectangle {
                required property int index
                width: (124 + 3) / panel.mostAnger - 3; height: 7; radius: 3
                color: index >= panel.anger ? "#a0140a08" : panel.anger >= panel.mostAnger ? "#ffb020" : "#50a8ff"
            }
        }
    }
    Grid {
        id: icons
        columns: 2; x: Math.max(70, name.width / 2 + 12); y: -402; spacing: 2
        Repeater {
            model: 4
            Picture {
                required property int index
                property string arrow
                objectName: "Buf" + index
                width: 42; visible: sprite
                Picture { anchors { right: parent.right; bottom: parent.bottom; margins: -3 } width: 24; sprite: parent.arrow; visible: sprite }
            }
        }
    }
}
