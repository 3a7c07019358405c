import QtQuick
import Engine
import Look

// Both sides of the climb: the stars of the player and what they have bought him, beside the road that he is on.
FieldPage {
    default property alias road: road.data
    scenery: "road"
    title: "Vượt Ải Trảm Tướng"; LanguageSetting on title { textId: 1966 }
    helpName: "Btn_Help"
    tabs: [
        Tab { objectName: "BtnNorChallenge"; text: "Vượt Ải" },
        Tab { objectName: "BtnEliteChallenge"; text: "Trảm Tướng" }
    ]
    field: [
        Lacquer {
            id: board
            x: 40; width: 440
            height: Math.min(parent.height - 56, facts.height + (bonuses.count ? 224 + bonuses.count * 46 : 256))
            Column {
                id: facts
                x: 34; y: 26; width: parent.width - 68
                StatRow { width: parent.width; text: "Uy danh"; LanguageSetting on text { textId: 1914 } valueName: "PrestigeLabel" }
                StatRow { width: parent.width; text: "Sao nhiều nhất"; valueName: "HistoryStarLabel" }
                StatRow { width: parent.width; text: "Sao lượt này"; valueName: "CurStarLabel" }
                StatRow { width: parent.width; text: "Sao chưa dùng"; valueName: "LeftStarLabel" }
                StatRow { width: parent.width; text: "Lượt làm lại"; valueName: "ResetTimesLabel" }
            }
            Item {
                anchors { top: facts.bottom; topMargin: 24; left: facts.left; right: facts.right; bottom: parent.bottom; bottomMargin: 24 }
                Title { text: "Trợ Lực" }
                ScrollList {
                    id: bonuses
                    objectName: "ItemGrid"
                    anchors { fill: parent; topMargin: 50; bottomMargin: 90 }
                    lines: 1; cellWidth: width; cellHeight: 46
                    StatRow { width: parent ? parent.cellWidth : 0 }
                }
                PushButton { objectName: "Label_MoreAttr"; visible: bonuses.count > 0; anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter } text: "Xem Tất Cả"; style: "quiet" }
                Label { visible: bonuses.count === 0; y: 56; width: parent.width; text: "Vượt trọn một chương để dùng sao đổi trợ lực cho cả đội"; color: Theme.faintText; font.pixelSize: 27 }
            }
        },
        Item { id: road; anchors { fill: parent; leftMargin: 480 } }
    ]
}
