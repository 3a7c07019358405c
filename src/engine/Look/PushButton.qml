import QtQuick
import Engine
// style: "gold" for the one thing to do, "jade" for another way, "quiet" for leaving.
Item {
    id: button
    property alias text: label.text
    property string style: "gold"
    readonly property var look: ({
        gold: ["#ffd985", "#d9942c", "#ffe2a0", "#3b1c05", "#6d4210"],
        jade: ["#49b487", "#1f6f55", "#a9eccb", "#eafff2", "#0d3d2e"],
        quiet: ["#8a8478", "#58534b", "#bdb6a8", "#d8d3c8", "#2e2b26"]
    })[enabled ? style : "quiet"]
    implicitWidth: Math.max(220, label.width + 68); implicitHeight: 76
    Rectangle { y: 5; width: parent.width; height: parent.height; radius: 16; color: button.look[4] }
    Rectangle {
        y: touch.pressed ? 4 : 0
        width: parent.width; height: parent.height; radius: 16
        border { width: 3; color: button.look[2] }
        gradient: Gradient {
            GradientStop { position: 0; color: button.look[0] }
            GradientStop { position: 1; color: button.look[1] }
        }
        Behavior on y { NumberAnimation { duration: 60 } }
        Text { id: label; anchors.centerIn: parent; color: button.look[3]; font { pixelSize: 30; bold: true } }
    }
    TouchArea { id: touch; anchors.fill: parent }
}
