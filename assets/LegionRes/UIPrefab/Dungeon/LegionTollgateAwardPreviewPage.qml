import QtQuick
import Look

Dialog {
    title: "Trong Rương Có Gì"
    panelWidth: 1240
    maskName: "MaskClose"; closeName: "CloseBtn"
    Tabs {
        anchors.horizontalCenter: parent.horizontalCenter
        Tab { objectName: "SelectBtn1" }
        Tab { objectName: "SelectBtn2" }
        Tab { objectName: "SelectBtn3" }
        Tab { objectName: "SelectBtn4" }
    }
    CellGrid {
        objectName: "AwardCountItemParent"
        anchors.horizontalCenter: parent.horizontalCenter
        lines: 6; cellWidth: 180; cellHeight: 230
        width: count * cellWidth; height: cellHeight
        Item {
            ResourceIcon { objectName: "Icon"; x: 36; y: 8 }
            Label { objectName: "Count"; x: 0; y: 190; width: 180; horizontalAlignment: Text.AlignHCenter; color: Theme.goldText; font { pixelSize: 27; bold: true } }
        }
    }
    Message { objectName: "TimeTip"; color: Theme.softText; font.pixelSize: 28 }
}
