import QtQuick
import Look

Dialog {
    title: "Lịch Thi Đấu"
    panelWidth: 1300
    maskName: "MaskClose"; closeName: "BtnClose"
    Message { objectName: "TimeTip"; color: Theme.goldText }
    Item {
        width: parent.width; height: Math.max(300, list.height)
        ScrollList {
            id: list
            objectName: "BattleListParent"
            width: parent.width; most: 560
            cellWidth: width; cellHeight: 100
            Item {
                width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                Card {
                    anchors { fill: parent; margins: 5 }
                    Label { objectName: "NameA"; x: 30; width: parent.width * .3; height: 40; anchors.verticalCenter: parent.verticalCenter; shrink: true; font.pixelSize: 30 }
                    Label { objectName: "ResultA"; x: parent.width * .34; anchors.verticalCenter: parent.verticalCenter; font.bold: true }
                    Picture { sprite: "Icon_Fight"; width: 44; anchors.centerIn: parent }
                    Label { objectName: "ResultB"; anchors { right: nameB.left; rightMargin: 20; verticalCenter: parent.verticalCenter } font.bold: true }
                    Label { id: nameB; objectName: "NameB"; anchors { right: parent.right; rightMargin: 30; verticalCenter: parent.verticalCenter } width: parent.width * .3; height: 40; shrink: true; horizontalAlignment: Text.AlignRight; font.pixelSize: 30 }
                }
            }
        }
        EmptyTip { objectName: "NullDataTip"; nobody: "Chưa có trận nào" }
    }
    Message { objectName: "Desc"; color: Theme.softText; font.pixelSize: 27 }
}
