import QtQuick
import Engine
// A list or grid of like cells that scrolls. It costs what it shows, however long it is.
Scroller {
    id: view
    default property alias cell: cells.cell
    property alias cellWidth: cells.cellWidth
    property alias cellHeight: cells.cellHeight
    property alias lines: cells.lines
    property alias sideways: cells.sideways
    readonly property alias count: cells.count
    property real most  // without a height of its own it is as high as its cells, and at most so high
    implicitHeight: Math.min(most, contentHeight)
    contentWidth: cells.sideways ? cells.implicitWidth : width
    contentHeight: cells.sideways ? height : cells.implicitHeight
    CellLayer { id: cells; view: view; width: view.contentWidth; height: view.contentHeight }
}
