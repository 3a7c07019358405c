import QtQuick
import Look

Dialog {
    title: "Kỹ Năng Vùng Đất"
    maskName: "CloseMask"; closeName: "BtnClose"
    panelWidth: 1500
    buttons: PushButton { objectName: "BtnHelp"; text: "Hướng Dẫn"; style: "quiet" }
    ScrollList {
        objectName: "SkillGrid"
        width: parent.width; most: 498
        lines: 1; cellWidth: width; cellHeight: 166
        Item {
            id: skill
            property bool locked
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Card {
                anchors { fill: parent; margins: 6 }
                Picture { objectName: "LandIcon"; x: 24; anchors.verticalCenter: parent.verticalCenter; width: 96; grey: skill.locked }
                Column {
                    x: 150; anchors.verticalCenter: parent.verticalCenter
                    width: 780; spacing: 4
                    Row {
                        spacing: 24
                        Title { objectName: "LandName" }
                        Label { objectName: "LandLv"; anchors.verticalCenter: parent.verticalCenter; color: skill.locked ? Theme.softText : Theme.good; font { pixelSize: 28; bold: true } }
                        Label { objectName: "LandTime"; anchors.verticalCenter: parent.verticalCenter; color: Theme.softText; font.pixelSize: 27 }
                    }
                    Label { objectName: "SkillDesc"; width: parent.width; shrink: true; font.pixelSize: 28 }
                    Label { objectName: "StateDesc"; color: Theme.faintText; font.pixelSize: 27 }
                }
                Row {
                    anchors { right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter }
                    spacing: 20
                    CostRow { objectName: "LvUpCost"; anchors.verticalCenter: parent.verticalCenter; sprite: "Icon_Sycee" }
                    PushButton { objectName: "BtnLvUp"; width: 190; text: "Nâng Cấp"; style: "jade" }
                    Label { objectName: "LvMaxTip"; anchors.verticalCenter: parent.verticalCenter; text: "Tối đa"; color: Theme.good; font.bold: true }
                }
            }
        }
    }
    Label { objectName: "TotalTime"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.goldText; font { pixelSize: 28; bold: true } }
}
