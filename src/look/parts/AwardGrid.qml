import QtQuick
// Things as in an AwardRow, but in lines below each other: as many as it takes, and no more than `most` in sight.
ScrollView {
    id: view
    property int most: 3
    readonly property int cell: 186
    property alias count: grid.count
    anchors.horizontalCenter: parent.horizontalCenter
    width: grid.width; height: Math.min(grid.height, most * grid.cellHeight)
    CellGrid {
        id: grid
        lines: Math.floor(view.parent.width / view.cell)
        centred: true
        width: implicitWidth; height: implicitHeight
        cellWidth: view.cell; cellHeight: 182
        Item { ResourceIcon { objectName: "Icon"; x: (view.cell - width) / 2; y: 8; beside: view.cell - 112 } }
    }
}
