import QtQuick
import Look

Page {
    id: page
    readonly property int commonSide: common.count > 10 ? 84 : common.count > 3 || rare.count ? 112 : 220
    lasting: true
    dim: .84; night: true
    maskName: "MaskClose"
    Halo {
        readonly property Item great: rare.count ? rare : title
        anchors.horizontalCenter: parent.horizontalCenter
        y: column.y + great.y + (great.height - height) / 2
        width: 1500
        tone: Theme.bright[rare.count ? 6 : 5]
    }
    Column {
        id: column
        anchors.centerIn: parent
        spacing: 30
        Ribbon { id: title; objectName: "TexTitle"; anchors.horizontalCenter: parent.horizontalCenter; text: "Chúc Mừng Nhận Được" }
        // What is rare stands alone, and large.
        CellGrid {
            id: rare
            readonly property int side: common.count > 10 ? 230 : count > 1 ? 270 : 330
            objectName: "RareItemGrid"
            anchors.horizontalCenter: parent.horizontalCenter
            width: implicitWidth; height: implicitHeight
            cellWidth: Math.min(440, 1800 / count); cellHeight: side + 120
            Item {
                ResourceIcon {
                    id: icon
                    objectName: "Icon"
                    x: (rare.cellWidth - width) / 2; y: 20; width: rare.side; named: false
                    Surface { z: -1; anchors { fill: parent; margins: -14 } surface: Theme.bright[8] }
                    Surface {
                        anchors { top: parent.bottom; topMargin: 24; horizontalCenter: parent.horizontalCenter }
                        surface: "pill"; width: Math.min(words.implicitWidth + 60, rare.cellWidth - 16); height: 66
                        Label { id: words; anchors.centerIn: parent; width: parent.width - 40; height: parent.height; horizontalAlignment: Text.AlignHCenter; shrink: true; text: icon.name; color: Theme.quality[icon.quality]; font { pixelSize: 38; bold: true } }
                    }
                }
            }
        }
        // What is common comes by the handful: the more, the smaller, so that all can be seen at once.
        Lacquer {
            objectName: "Common"
            visible: common.count > 0
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.max(560, heap.width + 120); height: heap.height + 60
            ScrollView {
                id: heap
                readonly property real room: page.height - 380 - (rare.count ? rare.height + 30 : 0)
                anchors.horizontalCenter: parent.horizontalCenter
                y: 34; width: common.width; height: Math.min(common.height, room)
                clip: common.height > room  // else they may fly over its edges
                CellGrid {
                    id: common
                    objectName: "CommonItemGrid"
                    lines: Math.min(count, Math.floor((page.width - 220) / (page.commonSide + 52))); centred: true
                    width: implicitWidth; height: implicitHeight
                    cellWidth: page.commonSide + 52; cellHeight: page.commonSide + 74
                    Item {
                        id: cell
                        property real out: 1  // of the middle, where they all come from
                        ResourceIcon {
                            objectName: "Icon"
                            x: 26 + ((common.width - common.cellWidth) / 2 - cell.x) * (1 - cell.out)
                            y: 8 + ((common.height - common.cellHeight) / 2 - cell.y) * (1 - cell.out)
                            width: page.commonSide; scale: .2 + .8 * cell.out
                        }
                    }
                }
            }
        }
        Label { id: sum; objectName: "Sum"; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.star; font { pixelSize: 100; bold: true } RunUp { label: sum } }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 60
            PushButton { objectName: "BtnClose"; text: "Xác Nhận"; style: next.visible ? "quiet" : "gold" }
            PushButton { id: next; objectName: "BtnNext"; visible: false; text: "Nhận Tiếp" }
        }
    }
}
