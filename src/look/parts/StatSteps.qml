import QtQuick
// What something has, and what the next step makes of it: a `StatChange` for each.
CellGrid {
    id: steps
    property bool still  // only what it has
    anchors.horizontalCenter: parent.horizontalCenter
    lines: 1
    width: implicitWidth; height: implicitHeight
    cellWidth: 740; cellHeight: 62
    StatChange { still: steps.still; width: steps.cellWidth; height: steps.cellHeight }
}
