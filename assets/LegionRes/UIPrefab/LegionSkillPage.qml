import QtQuick
import Look

ListPage {
    title: "Kỹ Năng"
    backName: "BtnClose"
    scenery: "village"
    Label { objectName: "LegionInfo"; x: 20; y: 14; width: parent.width - 140; height: 40; shrink: true; color: Theme.goldText; font { pixelSize: 29; bold: true } }
    PushButton { objectName: "BtnHelp"; anchors { right: parent.right; rightMargin: 10 } width: 84; style: "quiet"; text: "?" }
    ScrollList {
        objectName: "LegionSkillParent"
        anchors { fill: parent; topMargin: 90 }
        lines: 4; cellWidth: width / 4; cellHeight: Math.max(350, height / 2)
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Card {
                anchors { fill: parent; margins: 8 }
                Strip { textName: "Name"; quality: icon.quality }
                ResourceIcon { id: icon; objectName: "Icon"; named: false; x: 18; y: 60; width: 100 }
                Column {
                    x: 134; y: 66; width: parent.width - 152
                    Label { objectName: "LabelLevel"; font { pixelSize: 32; bold: true } }
                    Label { objectName: "LabelWaster"; width: parent.width; height: 36; shrink: true; color: Theme.softText; font.pixelSize: 27 }
                }
                Column {
                    x: 18; y: 163; width: parent.width - 36
                    Label { objectName: "LabelProNow"; width: parent.width; height: 34; shrink: true; color: Theme.good; font.pixelSize: 27 }
                    Label { objectName: "LabelProNext"; width: parent.width; height: 34; shrink: true; color: Theme.softText; font.pixelSize: 27 }
                }
                Row {
                    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 14 }
                    spacing: 10
                    component Deed: PushButton { width: Math.min(230, icon.parent.width / 2 - 18); height: 76; style: "jade" }
                    Deed { objectName: "BtnOpen"; text: "Mở" }
                    Deed { objectName: "BtnLearn"; text: "Học" }
                    Deed { objectName: "BtnUpLevel"; text: "Nâng Cấp" }
                    Deed { objectName: "BtnUpgrade"; style: "quiet"; text: "Nâng Giới Hạn" }
                }
            }
        }
    }
}
