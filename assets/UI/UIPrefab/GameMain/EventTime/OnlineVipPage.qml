import QtQuick
import Look

Dialog {
    title: "Quà Online"
    panelWidth: 1160
    maskName: "BlackBg"; closeName: "BtnClose"
    buttons: [ PushButton { objectName: "GetBtn"; width: 300; text: "Nhận" } ]
    Message { text: "Ở lại cùng các tướng, quà sẽ đến từng món"; color: Theme.softText }
    Item {
        width: parent.width; height: 330
        Hero { objectName: "Special"; x: 150; y: 300; scale: 1.15 }
        CellGrid {
            objectName: "GoodsParent"
            x: 310; anchors.verticalCenter: parent.verticalCenter
            lines: 4; width: 4 * cellWidth; height: cellHeight
            cellWidth: 180; cellHeight: 190
            Item {
                ResourceIcon { objectName: "Icon"; x: 20; width: 140; named: false }
                Label { objectName: "Time"; y: 150; width: 180; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 27; bold: true } }
            }
        }
    }
}
