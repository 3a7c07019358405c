import QtQuick
import Look

Dialog {
    lasting: true
    title: "Quét Nhanh"
    panelWidth: 1240
    buttons: PushButton { objectName: "BtnSweepFinish"; text: "Xong" }
    ScrollList {
        objectName: "Results"
        width: parent.width; height: 640
        lines: 1; cellWidth: width; cellHeight: 160
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Card {
                anchors { fill: parent; margins: 6 }
                Title { objectName: "Name"; x: 30; width: 230; shrink: true; anchors.verticalCenter: parent.verticalCenter }
                Row {
                    objectName: "Money"
                    x: 280; anchors.verticalCenter: parent.verticalCenter
                    spacing: 50
                    CostRow { objectName: "MoneyLabel"; sprite: "Icon_Money" }
                    CostRow { objectName: "PrestigeLabel"; sprite: "Icon_Prestige" }
                }
                Label { objectName: "Buff"; x: 280; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 30; bold: true } }
                AwardStrip { anchors { right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter } }
            }
            NumberAnimation on opacity { from: 0; to: 1; duration: 250 }
        }
    }
}
