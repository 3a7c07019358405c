import QtQuick
import Look

Dialog {
    title: "Tuần Tra Nhanh"
    maskName: "CloseMask"; closeName: "BtnClose"
    panelWidth: 1760
    buttons: PushButton { objectName: "BtnBeginPatrol"; text: "Lên Đường"; width: 360 }
    ScrollList {
        objectName: "OnekeyItemParent"
        width: parent.width; most: 490
        lines: 1; cellWidth: width; cellHeight: 150
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Card {
                anchors { fill: parent; margins: 6 }
                Picture { objectName: "LandIcon"; x: 24; anchors.verticalCenter: parent.verticalCenter; width: 90 }
                ResourceIcon { objectName: "CardIcon"; x: 130; anchors.verticalCenter: parent.verticalCenter; named: false }
                Column {
                    x: 256; anchors.verticalCenter: parent.verticalCenter
                    width: 330; spacing: 6
                    Title { objectName: "LandName" }
                    Label { objectName: "TipDesc"; width: parent.width; shrink: true; font.pixelSize: 27 }
                }
                Row {
                    anchors { right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter }
                    spacing: 16
                    PatrolChoice {}
                    PushButton { objectName: "BtnSelect"; width: 84; height: 76; text: "+"; style: "jade" }
                    PushButton { objectName: "BtnDown"; width: 84; height: 76; text: "✕"; style: "quiet" }
                }
            }
        }
    }
    CellGrid {
        objectName: "CostItemParent"
        anchors.horizontalCenter: parent.horizontalCenter
        lines: 4; cellWidth: 300; cellHeight: 56; width: count * cellWidth; height: cellHeight
        Item { CostRow { objectName: "Cost"; anchors.centerIn: parent } width: 300; height: 56 }
    }
}
