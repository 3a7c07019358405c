import QtQuick
import Engine
import Look

ListPage {
    title: "Hiến Tế"
    backName: "BackBtn"
    scenery: "village"
    Item {
        id: attendant
        width: 420; height: parent.height
        Bubble { x: 10; y: Math.max(10, parent.height - 620 - height); widest: 400; above: true; objectName: "NpcText" }
        Hero { objectName: "NpcMode"; x: 210; y: parent.height - 110; scale: 1.9 }
        Title { objectName: "NpcName"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 6 } color: Theme.goldText }
    }
    Row {
        id: guild
        anchors { left: attendant.right; leftMargin: 12 }
        height: 52; spacing: 24
        Title { objectName: "LegionName"; anchors.verticalCenter: parent.verticalCenter; color: Theme.goldText }
        Label { objectName: "LegionLv"; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 30; bold: true } }
        ProgressBar { objectName: "LegionExpSlider"; anchors.verticalCenter: parent.verticalCenter; width: 460; height: 36 }
    }
    CellGrid {
        id: types
        objectName: "SacrificeTypes"
        anchors { left: attendant.right; right: parent.right; top: guild.bottom; topMargin: 8 }
        height: cellHeight
        lines: 3; cellWidth: width / 3; cellHeight: Math.min(460, parent.height - 400)
        Item {
            id: type
            property alias checked: plate.checked
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Well {
                id: plate
                anchors { fill: parent; margins: 8 }
                Title { objectName: "SacrificeName"; anchors.horizontalCenter: parent.horizontalCenter; y: 22; color: Theme.goldText; font.pixelSize: 34 }
                Column {
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 86; width: parent.width - 60; spacing: 2
                    StatRow { objectName: "SacrificeProgress"; width: parent.width; text: "Tiến độ" }
                    StatRow { objectName: "LegionExp"; width: parent.width; text: "EXP Quân Đoàn" }
                    StatRow { objectName: "LegionContri"; width: parent.width; text: "Cống hiến"; LanguageSetting on text { textId: 1918 } }
                }
                CostRow { objectName: "Cost"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 26 } }
                Label { objectName: "AlreadyTip"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 26 } text: "Đã hiến tế"; color: Theme.good; font { pixelSize: 30; bold: true } }
            }
        }
    }
    Row {
        anchors { left: types.left; leftMargin: 12; right: types.right; top: types.bottom; topMargin: 14 }
        spacing: 60
        Label { objectName: "SacrificeNum"; color: Theme.goldText; font { pixelSize: 30; bold: true } }
        Label { objectName: "SacrificePeople"; color: Theme.softText; font.pixelSize: 30 }
    }
    BoxBar { objectName: "SacrificeSlider"; boxes: 4; anchors { left: types.left; leftMargin: 20; right: types.right; rightMargin: 70; top: types.bottom; topMargin: 140 } }
    PushButton { objectName: "SureBtn"; anchors { right: parent.right; rightMargin: 20; bottom: parent.bottom; bottomMargin: 6 } width: 320; text: "Hiến Tế" }
}
