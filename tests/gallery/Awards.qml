import QtQuick
import Look

ListPage {
    title: "Nhiệm Vụ"
    BoxBar { objectName: "Score"; x: 60; y: 62; width: parent.width - 160 }
    ScrollList {
        objectName: "List"
        anchors { fill: parent; topMargin: 146 }
        cellWidth: width; cellHeight: 138
        AwardEntry {}
    }
}
