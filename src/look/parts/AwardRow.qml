import QtQuick
// Things beside each other, each with its name. They stand in the middle, and scroll when there are too many.
ScrollList {
    id: row
    property bool narrow  // with long names in three lines, not in two
    anchors.horizontalCenter: parent.horizontalCenter
    width: Math.min(count * cellWidth, parent.width); height: cellHeight
    sideways: true; lines: 1
    cellWidth: narrow ? 160 : 186; cellHeight: narrow ? 212 : 182
    Item { ResourceIcon { objectName: "Icon"; x: (row.cellWidth - width) / 2; y: 8; beside: row.cellWidth - 112 } }
}
