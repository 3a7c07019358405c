import QtQuick
// One tab of Tabs.
Choice {
    id: tab
    property alias text: label.text
    property alias dot: dot.visible
    group: parent
    implicitWidth: Math.max(190, label.implicitWidth + 60); implicitHeight: 76
    Rectangle {
        anchors { fill: parent; topMargin: tab.checked ? 0 : 8 }
        radius: 14
        border { width: 2; color: tab.checked ? Theme.goldText : "#8c6a33" }
        gradient: Gradient {
            GradientStop { position: 0; color: tab.checked ? "#9c3a2c" : "#3a2522" }
            GradientStop { position: 1; color: tab.checked ? "#5c1c18" : "#241413" }
        }
    }
    Label { id: label; anchors.centerIn: parent; color: tab.checked ? Theme.goldText : Theme.softText; font { pixelSize: 28; bold: true } }
    RedDot { id: dot; visible: false }
}
