import QtQuick
import Engine
// What something costs: things beside each other, each with how many the player has of how many it takes.
CellGrid {
    lines: Math.max(count, 1)
    width: implicitWidth; height: implicitHeight
    cellWidth: 160; cellHeight: 148
    Item {
        width: 160; height: 148
        ResourceIcon { id: thing; objectName: "Icon"; x: 28; width: 104; named: false }
        Label { id: number; objectName: "Num"; y: 108; width: parent.width; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 27; bold: true } }
        PriceTag { sprite: thing.sprite; text: number.text }
    }
}
