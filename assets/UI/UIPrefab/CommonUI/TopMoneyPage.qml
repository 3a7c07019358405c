import QtQuick
import Look

Page {
    z: -1
    modal: false
    CellGrid {
        objectName: "MoneyGrid"
        anchors { right: parent.right; rightMargin: 36 }
        y: 18
        cellWidth: 244; cellHeight: 56
        MoneyPill {}
    }
}
