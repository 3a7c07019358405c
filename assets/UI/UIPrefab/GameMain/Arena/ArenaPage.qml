import QtQuick
import Engine
import Look

Page {
    Texture { anchors.fill: parent; sprite: "ring" }
    TitlePlate { id: plate; x: 50; y: 26; text: "Đấu Trường"; LanguageSetting on text { textId: 1964 } }
    ArenaDoors { anchors { left: plate.right; leftMargin: 26 } y: 4 }
    Lacquer {
        x: 40; y: 174; width: 400; height: parent.height - y - 40
        Column {
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: 40 }
            spacing: 8
            Title { objectName: "SelfName"; width: parent.width; shrink: true; horizontalAlignment: Text.AlignHCenter }
            Label { objectName: "SelfPower"; anchors.horizontalCenter: parent.horizontalCenter; font.bold: true }
            Title { objectName: "Label_MyRank"; width: parent.width; height: 64; shrink: true; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 50 }
            Label { objectName: "ArenaCostLabel"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText; font.pixelSize: 27 }
        }
        Hero { objectName: "RoleParent"; x: parent.width / 2; y: parent.height - 270; scale: Math.min(1.5, (parent.height - 566) / 260) }
        Item {
            y: parent.height - 170; width: parent.width; height: 104
            AwardStrip { objectName: "AwardGrid"; anchors.centerIn: parent; scale: Math.min(1, 360 / Math.max(1, width)) }
            Label { objectName: "RankAwardNull"; anchors.centerIn: parent; color: Theme.softText }
        }
    }
    ScrollList {
        objectName: "ArenaGrid"
        anchors { fill: parent; leftMargin: 460; topMargin: 174; bottomMargin: 40 }
        sideways: true; lines: 1; cellWidth: 296; cellHeight: height
        ArenaItem { deeds: 1 }
    }
    EmptyTip { objectName: "NotTold" }
    CloseButton { objectName: "Btn_Back"; x: parent.width - 120; y: 92 }
}
