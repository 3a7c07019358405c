import QtQuick
import Look

Page {
    id: page
    Texture { anchors.fill: parent; sprite: "siege" }

    component Gate: Item {
        id: gate
        property alias text: name.text
        property alias sprite: picture.sprite
        property alias infoName: info.objectName
        width: 360; height: 300
        Picture { id: picture; anchors.horizontalCenter: parent.horizontalCenter; y: -40; width: 230 }
        Surface {
            surface: "title"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 186; width: 340; height: 66
            Title { id: name; anchors.centerIn: parent; font.pixelSize: 30 }
        }
        Tag { id: info; anchors.horizontalCenter: parent.horizontalCenter; y: 258; font.pixelSize: 27 }
    }
    component Score: Column {
        property alias nameName: name.objectName
        property alias starsName: stars.objectName
        width: 420
        Label { id: name; width: parent.width; height: 40; shrink: true; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 30 }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            Label { text: "★"; color: Theme.goldText; font.pixelSize: 54 }
            Label { id: stars; color: Theme.goldText; font { pixelSize: 54; bold: true } }
        }
    }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 100
        spacing: 20
        Score { nameName: "SelfLegionName"; starsName: "SelfStarNum" }
        Picture { sprite: "Icon_Fight"; width: 90; anchors.verticalCenter: parent.verticalCenter }
        Score { nameName: "EnemyLegionName"; starsName: "EnemyStarNum" }
    }
    Item {
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: 50 }
        width: 1500; height: 640
        Gate { objectName: "BattleItem1"; infoName: "GateInfo1"; sprite: "Label_GateInside"; anchors.horizontalCenter: parent.horizontalCenter }
        Gate { objectName: "BattleItem4"; infoName: "GateInfo4"; sprite: "Label_GateMain"; y: 270 }
        Gate { objectName: "BattleItem2"; infoName: "GateInfo2"; sprite: "Label_GateMain"; anchors.horizontalCenter: parent.horizontalCenter; y: 346 }
        Gate { objectName: "BattleItem3"; infoName: "GateInfo3"; sprite: "Label_GateMain"; anchors.right: parent.right; y: 270 }
    }

    Tabs {
        x: 40; y: 24
        Tab { objectName: "BtnEnemyLegion"; text: "Thành Địch" }
        Tab { objectName: "BtnSelfLegion"; text: "Thành Ta" }
    }
    Surface {
        surface: "band"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 150
        Row {
            anchors { left: parent.left; leftMargin: 24; verticalCenter: parent.verticalCenter }
            IconButton { objectName: "BtnLineup"; width: 170; size: 96; sprite: "LineUpPage"; text: "Bố Trận" }
            IconButton { objectName: "BtnLegionBattleAward"; width: 200; size: 96; sprite: "Award"; text: "Phần Thưởng" }
            IconButton { objectName: "BtnLegionBattleList"; width: 190; size: 96; sprite: "LegionBattlePage"; text: "Lịch Thi Đấu" }
        }
        Column {
            anchors { right: parent.right; rightMargin: 40; verticalCenter: parent.verticalCenter }
            spacing: 8
            Label { objectName: "EndTip"; anchors.right: parent.right; font.pixelSize: 30 }
            Label { objectName: "ChallengeTimes"; anchors.right: parent.right; color: Theme.goldText; font { pixelSize: 30; bold: true } }
        }
    }
    Item {
        objectName: "SigupSubPanel"
        anchors.centerIn: parent
        width: 980; height: 520
        Rectangle {  // the castle lies in the dark until the battle
            x: (parent.width - width) / 2; y: (parent.height - page.height) / 2
            width: page.width; height: page.height - 150
            color: "black"; opacity: .5
        }
        Lacquer {
            anchors.fill: parent
            TitlePlate { text: "Ghi Danh"; anchors.horizontalCenter: parent.horizontalCenter; y: -34 }
            CloseButton { objectName: "BtnClose" }
            Column {
                anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: 20 }
                width: parent.width - 120
                spacing: 34
                Message { objectName: "Desc" }
                Message { objectName: "BeginTime"; color: Theme.goldText; font.bold: true }
                PushButton { objectName: "BtnSignup"; anchors.horizontalCenter: parent.horizontalCenter; text: "Ghi Danh"; width: 320 }
                Message { objectName: "SignedUp"; text: "Quân Đoàn đã ghi danh ✔"; color: Theme.good; font.bold: true }
            }
        }
    }
    CloseButton { objectName: "BtnBack"; x: parent.width - 120; y: 96 }
    CloseButton { objectName: "Btn_Help"; x: parent.width - 220; y: 96; text: "?" }
}
