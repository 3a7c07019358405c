import QtQuick
// Things beside each other without their names, as wide as they are.
CellGrid {
    objectName: "Awards"
    lines: 9
    width: count * cellWidth; height: cellHeight
    cellWidth: 116; cellHeight: 104
    Item { ResourceIcon { objectName: "Icon"; named: false; width: 104 } }
}
