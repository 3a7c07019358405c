import QtQuick
// The way into a fight: red as war, with crossed swords that reach over its edge.
PushButton {
    text: "Khiêu Chiến"
    style: "war"
    width: 360
    leftPadding: height * .85
    Picture { sprite: "Icon_Fight"; x: parent.height * -.15; width: parent.height * 1.24; anchors { verticalCenter: parent.verticalCenter; verticalCenterOffset: parent.height * -.07 } }
}
