import QtQuick
import Look

// Both sides of the climb: the stars of the player and what they have bought him, around the road that he is on.
Page {
    id: page
    default property alias road: road.data
    property alias ways: ways.data      // along the foot
    property alias deeds: deeds.data    // what can be done on the road
    Texture { anchors.fill: parent; sprite: "Battle2" }

    TitlePlate { id: plate; x: 40; y: 24; text: "Vượt Ải Trảm Tướng" }
    Tabs {
        anchors { left: plate.right; leftMargin: 40 }
        y: 22
        Tab { objectName: "BtnNorChallenge"; text: "Vượt Ải" }
        Tab { objectName: "BtnEliteChallenge"; text: "Trảm Tướng" }
    }
    Lacquer {
        id: board
        x: 40; y: 130
        width: 440; height: parent.height - 316
        Column {
            id: facts
            x: 34; y: 26; width: parent.width - 68
            StatRow { width: parent.width; text: "Uy danh"; valueName: "PrestigeLabel" }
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
            PushButton { objectName: "Label_MoreAttr"; visible: bonuses.count > 0; anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter } height: 76; text: "Xem Hết"; style: "quiet" }
            Label { visible: bonuses.count === 0; y: 56; width: parent.width; text: "Vượt trọn một chương để dùng sao đổi trợ lực cho cả đội"; color: Theme.faintText; font.pixelSize: 26 }
        }
    }
    Item { id: road; anchors { left: board.right; right: parent.right; top: parent.top; topMargin: 130; bottom: parent.bottom; bottomMargin: 130 } }
    CloseButton { objectName: "BtnBack"; x: parent.width - 120; y: 96 }
    CloseButton { objectName: "Btn_Help"; x: parent.width - 220; y: 96; text: "?" }

    Surface { surface: "band"; anchors { left: parent.left; right: parent.right; bottom: parent.bottom } height: 130 }
    Row {
        id: ways
        anchors { left: parent.left; leftMargin: 24; bottom: parent.bottom; bottomMargin: 12 }
        IconButton { objectName: "BtnClothArray"; width: 172; sprite: "LineUpPage"; text: "Bố Trận" }
        IconButton { objectName: "BtnRMShop"; width: 172; sprite: "ShopStorePage"; text: "Cửa Hàng" }
    }
    Row {
        id: deeds
        anchors { right: parent.right; rightMargin: 40; bottom: parent.bottom; bottomMargin: 24 }
        spacing: 24
    }
}
