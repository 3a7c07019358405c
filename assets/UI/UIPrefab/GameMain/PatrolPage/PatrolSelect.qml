import QtQuick
import Look

// One of a few ways to go on patrol.
Dialog {
    maskName: "CloseMask"; closeName: "BtnClose"
    panelWidth: 1000
    CellGrid {
        objectName: "Items"
        width: parent.width; height: 3 * cellHeight
        lines: 1; cellWidth: width; cellHeight: 150
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Well {
                objectName: "Bg"
                anchors { fill: parent; margins: 6 }
                Title { objectName: "Title"; x: 30; y: 20 }
                Label { objectName: "Content"; x: 30; y: 72; color: Theme.softText; font.pixelSize: 28 }
            }
        }
    }
}
