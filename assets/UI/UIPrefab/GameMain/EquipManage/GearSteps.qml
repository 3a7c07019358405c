import QtQuick
import Look

// What a piece has, and what the next step makes of it.
CellGrid {
    id: steps
    anchors.horizontalCenter: parent.horizontalCenter
    lines: 1
    width: implicitWidth; height: implicitHeight
    cellWidth: 740; cellHeight: 62
    StatChange { width: 740; height: steps.cellHeight }
}
