import QtQuick
// Things beside each other, each with its name. They stand in the middle, and scroll when there are too many.
ScrollList {
    id: row
    anchors.horizontalCenter: parent.horizontalCenter
    width: Math.min(count * cellWidth, parent.width); height: cellHeight
    sideways: true; lines: 1
    cellWidth: 186; cellHeight: 182
    Item { ResourceIcon { objectName: "Icon"; x: (row.cellWidth - width) / 2; y: 8; beside: row.cellWidth - 112 } }
}
