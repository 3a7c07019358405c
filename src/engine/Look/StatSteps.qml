import QtQuick
// What something has, and what the next step makes of it: a `StatChange` for each.
CellGrid {
    id: steps
    anchors.horizontalCenter: parent.horizontalCenter
    lines: 1
    width: implicitWidth; height: implicitHeight
    cellWidth: 740; cellHeight: 62
    StatChange { width: steps.cellWidth; height: steps.cellHeight }
}
