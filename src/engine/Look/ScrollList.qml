import QtQuick
import Engine
// A list or grid of like cells that scrolls. It costs what it shows, however long it is.
Flickable {
    id: view
    default property alias cell: cells.cell
    property alias cellWidth: cells.cellWidth
    property alias cellHeight: cells.cellHeight
    property alias lines: cells.lines
    property alias sideways: cells.sideways
    clip: true
    contentWidth: cells.sideways ? cells.implicitWidth : width
    contentHeight: cells.sideways ? height : cells.implicitHeight
    boundsBehavior: Flickable.DragOverBounds
    onContentXChanged: if (moving) Scene.scrolled(view, contentX, contentY)
    onContentYChanged: if (moving) Scene.scrolled(view, contentX, contentY)
    onMovementEnded: Scene.scrollEnded(view)
    CellLayer { id: cells; view: view; width: view.contentWidth; height: view.contentHeight }
}
