import QtQuick
// Things beside each other, each with its name. They stand in the middle, and scroll when there are too many.
ScrollList {
    anchors.horizontalCenter: parent.horizontalCenter
    width: Math.min(count * cellWidth, parent.width); height: cellHeight
    sideways: true; lines: 1
    cellWidth: 160; cellHeight: 182
    Item { ResourceIcon { objectName: "Icon"; x: 26; y: 8 } }
}
