import QtQuick
import Engine
import Look

Page {
    Texture { anchors.fill: parent; sprite: "ring" }
    TitlePlate { id: plate; x: 50; y: 26; text: "Đấu Trường"; LanguageSetting on text { textId: 1964 } }
    ArenaDoors { anchors { left: plate.right; leftMargin: 26 } y: 4 }
    ScrollList {
        objectName: "ArenaGrid"
        anchors { fill: parent; topMargin: 174; bottomMargin: 226 }
        sideways: true; lines: 1; cellWidth: 296; cellHeight: height
        ArenaItem {}
    }
    Surface {
        surface: "band"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 212
        Row {
            x: 50
            anchors.verticalCenter: parent.verticalCenter
            spacing: 24
            ResourceIcon { objectName: "SpriteHead"; width: 150 }
            Column {
                anchors.verticalCenter: parent.verticalCenter
                spacing: 6
                Title { objectName: "SelfName" }
                Label { objectName: "SelfLevel"; color: Theme.softText }
                Label { objectName: "SelfPower"; font.bold: true }
            }
        }
        Column {
            x: parent.width * .31; width: 240
            anchors.verticalCenter: parent.verticalCenter
            Label { anchors.horizontalCenter: parent.horizontalCenter; text: "Thứ hạng"; color: Theme.softText }
            Title { objectName: "Label_MyRank"; width: parent.width; height: 74; shrink: true; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 58 }
        }
        Item {
            x: parent.width * .45; width: 560; height: parent.height
            Label { visible: awards.count > 0; anchors.horizontalCenter: parent.horizontalCenter; y: 10; text: "Thưởng sau nửa đêm"; color: Theme.softText; font.pixelSize: 27 }
            AwardRow { id: awards; objectName: "AwardGrid"; y: 44 }
            Label { objectName: "RankAwardNull"; anchors.centerIn: parent; color: Theme.softText }
        }
        Column {
            anchors { right: parent.right; rightMargin: 50; verticalCenter: parent.verticalCenter }
            spacing: 14
            Label { objectName: "ArenaCostLabel"; anchors.right: parent.right; color: Theme.softText }
            PushButton { objectName: "Btn_Help"; anchors.right: parent.right; text: "Hướng Dẫn"; style: "quiet" }
        }
    }
    EmptyTip { objectName: "NotTold" }
    CloseButton { objectName: "Btn_Back"; x: parent.width - 120; y: 92 }
}
