import QtQuick
import Engine
import Look

Dialog {
    title: "Chọn Đối Thủ"
    panelWidth: 1500
    maskName: "BtnBlackBg"; closeName: "BtnClose"
    buttons: PushButton { objectName: "BtnChange"; text: "Đổi Đối Thủ"; style: "quiet"; width: 300 }
    Item {
        width: parent.width; height: 120
        Thing { icon.width: 110; Label { text: "Thắng có cơ hội đoạt được mảnh này."; color: Theme.softText } }
        Row {
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            spacing: 12
            Label { anchors.verticalCenter: parent.verticalCenter; text: "Tinh lực"; LanguageSetting on text { textId: 1915 } color: Theme.softText }
            CostRow { objectName: "LabelVigorNow"; sprite: "Icon_Vigor" }
        }
    }
    ScrollList {
        objectName: "ItemParent"
        width: parent.width; height: 450
        cellWidth: width; cellHeight: 126
        Item {
            width: parent ? parent.cellWidth : 0; height: 126
            Card {
                anchors { fill: parent; margins: 5 }
                Column {
                    x: 24; anchors.verticalCenter: parent.verticalCenter
                    width: 290
                    Title { objectName: "LabelRobotName"; width: parent.width; shrink: true; font.pixelSize: 32 }
                    Label { objectName: "LabelRobotLevel"; color: Theme.softText }
                }
                CellGrid {
                    objectName: "RoleRoot"
                    x: 320; anchors.verticalCenter: parent.verticalCenter
                    lines: 6; cellWidth: 98; cellHeight: 98
                    Item { ResourceIcon { objectName: "Icon"; x: 3; y: 3; width: 92; named: false } }
                }
                Row {
                    anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
                    spacing: 12
                    PushButton { objectName: "BtnFiveGrab"; width: 170; text: "5 Lần"; style: "quiet" }
                    PushButton { objectName: "BtnGrab"; width: 190; text: "Đoạt"; style: "jade" }
                }
            }
        }
    }
}
