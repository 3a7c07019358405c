import QtQuick
import Look

Page {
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
            readonly property int side: count > 1 ? 270 : 330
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
        Lacquer {
            objectName: "Common"
            visible: common.count > 0
            anchors.horizontalCenter: parent.horizontalCenter
            width: 120 + common.cell * Math.max(4, Math.min(common.count, 10)); height: common.height + 60
            AwardGrid { id: common; objectName: "CommonItemGrid"; y: 34; most: rare.count ? 1 : 3 }
        }
        PushButton { objectName: "BtnClose"; anchors.horizontalCenter: parent.horizontalCenter; text: "Xác Nhận" }
    }
}
