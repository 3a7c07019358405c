import QtQuick
import Engine
// A battle between servers: on the left how the player stands, beside it whom he fights. What stands inside has the
// right side for itself.
ListPage {
    id: page
    default property alias aside: aside.data
    property real asideWidth: 0
    backName: "BtnReturn"
    scenery: "ring"

    component Fact: StatRow { width: parent.width }
    Column {
        id: facts
        width: 400; spacing: Math.min(34, (parent.height - 610) / 8)
        Title { objectName: "JobTitle"; height: 60; font.pixelSize: 44 }
        Stars { objectName: "StarGrid"; font.pixelSize: 44 }
        Fact { text: "Điểm"; valueName: "Score" }
        Fact { text: "Thưởng danh hiệu"; valueName: "JobTitleAward" }
        Label { objectName: "BattleZone"; width: parent.width; height: 36; shrink: true; color: Theme.softText }
        Fact { text: "Điểm khi thắng"; valueName: "WinAward" }
        Fact { text: "Điểm khi thua"; valueName: "LoseAward" }
        Fact { text: "Chuỗi thắng"; valueName: "CurWinStreak" }
        Fact { text: "Thưởng chuỗi"; valueName: "WinStreakAward" }
    }
    Row {
        anchors.bottom: parent.bottom
        IconButton { objectName: "BtnShop"; size: 92; width: 90; sprite: "ShopMutiCommonPage"; text: "Tiệm" }
        IconButton { objectName: "BtnRank"; size: 92; width: 148; sprite: "Icon_RankList"; text: "Xếp Hạng" }
        IconButton { objectName: "BtnHelp"; size: 92; width: 172; sprite: "Icon_Help"; text: "Hướng Dẫn" }
    }
    Versus {
        id: field
        anchors { left: facts.right; leftMargin: 30; right: aside.left; rightMargin: aside.width ? 24 : 0; top: parent.top; bottom: parent.bottom; bottomMargin: 116 }
        Item { objectName: "MagicParent"; anchors.centerIn: parent }
        Label { objectName: "MatchEnemy"; anchors { right: parent.right; rightMargin: -200; verticalCenter: parent.verticalCenter } text: "?"; color: Theme.softText; font { pixelSize: 200; bold: true } }
        Title { objectName: "MatchTip"; anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 40 } }
        Title { objectName: "ShowEnemyTime"; anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 90 } font { pixelSize: 90; bold: true } }
    }
    Row {
        anchors { horizontalCenter: field.horizontalCenter; bottom: parent.bottom }
        spacing: 24
        Label { objectName: "LeftBattleTimes"; anchors.verticalCenter: parent.verticalCenter; width: 250; horizontalAlignment: Text.AlignRight; font { pixelSize: 30; bold: true } }
        PushButton { objectName: "BtnBuyTimes"; anchors.verticalCenter: parent.verticalCenter; width: 170; text: "Mua"; style: "quiet" }
        FightButton { objectName: "BtnMatch"; height: 96; text: "Tìm Đối Thủ" }
    }
    Item { id: aside; anchors.right: parent.right; width: page.asideWidth; height: parent.height }
    // While an opponent is sought, there is nothing else to do.
    Item { objectName: "MatchMask"; parent: page; anchors.fill: parent; visible: false; TouchArea { anchors.fill: parent } }
}
