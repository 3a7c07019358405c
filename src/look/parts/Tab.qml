import QtQuick
// One tab of Tabs.
Choice {
    id: tab
    property alias text: label.text
    property alias labelName: label.objectName
    property alias dot: dot.visible
    group: parent
    width: Math.max(190, label.implicitWidth + 60); height: 76
    Surface {
        anchors.fill: parent
        surface: tab.checked ? "tab-on" : "tab"
        Label {
            id: label
            anchors { centerIn: parent; verticalCenterOffset: tab.checked ? 0 : 4 }
            color: tab.checked ? Theme.goldText : Theme.softText
            font { family: Theme.heading; bold: true; pixelSize: 30 }
        }
    }
    RedDot { id: dot; visible: false }
}
