import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Label { objectName: "Hint"; x: 12; height: 60; verticalAlignment: Text.AlignVCenter; font { pixelSize: 28; bold: true } }
    ScrollList {
        objectName: "List"
        anchors { fill: parent; topMargin: 66 }
        cellWidth: width / 4; cellHeight: Math.max(330, height / 2)
        GoodsCard {}
    }
}
