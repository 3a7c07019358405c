import QtQuick
import Look

Dialog {
    title: "Xếp Hạng Vượt Ải"
    maskName: "MaskClose"; closeName: "BtnClose"
    panelWidth: 1000
    Item {
        width: parent.width; height: 540
        ScrollList {
            objectName: "RankItemParent"
            anchors.fill: parent
            lines: 1; cellWidth: width; cellHeight: 96
            Item {
                width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                Card {
                    anchors { fill: parent; margins: 4 }
                    rank: place.text
                    Label { id: place; objectName: "Rank"; x: 30; width: 90; horizontalAlignment: Text.AlignHCenter; anchors.verticalCenter: parent.verticalCenter; color: Theme.goldText; font { pixelSize: 40; bold: true } }
                    Label { objectName: "Name"; x: 150; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 32; bold: true } }
                    Label { objectName: "Stars"; anchors { right: parent.right; rightMargin: 30; verticalCenter: parent.verticalCenter } color: Theme.goldText; font { pixelSize: 30; bold: true } }
                }
            }
        }
        EmptyTip { objectName: "NullTip"; nobody: "Chưa có ai leo ải. Hãy là người đầu tiên!" }
    }
    Label { objectName: "Own"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 28 }
}
