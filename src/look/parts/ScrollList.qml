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
    property var company: []  // models of heroes who stand where a short list leaves room
    readonly property real spare: height - contentHeight
    implicitHeight: Math.min(most, contentHeight)
    contentWidth: cells.sideways ? cells.implicitWidth : width
    contentHeight: cells.sideways ? height : cells.implicitHeight
    Repeater {
        parent: view
        model: view.spare > 180 ? view.company : 0
        Hero {
            readonly property int fromRight: view.company.length - index
            scale: Math.min(1.7, (Math.min(view.spare, view.height * (view.count ? .6 : .42)) - 20) / 270, view.width / view.company.length / 220)
            x: view.width - (fromRight * 220 - 90) * scale; y: view.height - 26 * scale
            flip: fromRight === 1; model: modelData
        }
    }
    CellLayer { id: cells; view: view; fills: !view.most; width: view.contentWidth; height: view.contentHeight }
}
