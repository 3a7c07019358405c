import QtQuick
import Look

// The awards of a tab below each other, and above them what it is all about.
Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Label { objectName: "Hint"; x: 12; width: parent.width - (top.visible ? 340 : 24); height: 84; verticalAlignment: Text.AlignVCenter; font { pixelSize: 28; bold: true } }
    PushButton { id: top; objectName: "BtnTop"; anchors.right: parent.right; anchors.rightMargin: 6; style: "jade" }
    ScrollList {
        objectName: "List"
        anchors { fill: parent; topMargin: 92 }
        company: ["13021", "13091"]
        cellWidth: width; cellHeight: 138
        AwardEntry {}
    }
}
