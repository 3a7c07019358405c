import QtQuick
// What something brings, in a list: what it is for, and the things. It fills its cell.
Item {
    width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
    Card {
        anchors { fill: parent; margins: 6 }
        Title { objectName: "Title"; x: 36; anchors.verticalCenter: parent.verticalCenter }
        AwardStrip { anchors { right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter } }
    }
}
