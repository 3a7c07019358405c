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
        lines: 2; cellWidth: width / 2; cellHeight: 226
        Entry {
            side: Column {
                spacing: 8
                PushButton { objectName: "BtnOpen"; width: 190; style: "jade"; text: "Mở" }
                PushButton { objectName: "BtnLearn"; width: 190; style: "jade"; text: "Học" }
                PushButton { objectName: "BtnUpLevel"; width: 190; style: "jade"; text: "Nâng Cấp" }
                PushButton { objectName: "BtnUpgrade"; width: 190; style: "quiet"; text: "Nâng Giới Hạn" }
            }
            Label { objectName: "LabelLevel"; font.pixelSize: 27 }
            Label { objectName: "LabelProNow"; width: parent.width; height: 32; shrink: true; color: Theme.good; font.pixelSize: 27 }
            Label { objectName: "LabelProNext"; width: parent.width; height: 32; shrink: true; color: Theme.softText; font.pixelSize: 27 }
            Label { objectName: "LabelWaster"; width: parent.width; height: 32; shrink: true; color: Theme.softText; font.pixelSize: 27 }
        }
    }
}
