import QtQuick
import Engine
import Look

Page {
    id: page
    // A building of the camp: the door to what is done there.
    component Building: Item {
        property alias sprite: picture.sprite
        property alias text: name.text
        property alias dot: dot.visible
        property alias size: picture.width
        width: Math.max(size, 300); height: size + 40
        Picture { id: picture; anchors.horizontalCenter: parent.horizontalCenter; scale: touch.pressed ? .95 : 1; transformOrigin: Item.Bottom }
        Surface {
            surface: "title"
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            width: name.implicitWidth + 100; height: 64
            Title { id: name; anchors.centerIn: parent; font.pixelSize: 32 }
            RedDot { id: dot; visible: false }
        }
        TouchArea { id: touch; anchors.fill: parent }
    }

    Texture { anchors.fill: parent; sprite: "terraces" }

    Item {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 40 + (parent.height - 1080) / 3 }
        width: 1800; height: 800
        Building { objectName: "HallBtn"; anchors.horizontalCenter: parent.horizontalCenter; y: 0; size: 330; sprite: "LegionHallPage"; text: "Đại Sảnh" }
        Building { objectName: "DungeonBtn"; x: 220; y: 70; size: 240; sprite: "LegionChapterPage"; text: "Phó Bản" }
        Building { objectName: "BtnLegionBattle"; x: 1280; y: 70; size: 240; sprite: "LegionBattlePage"; text: "Đoàn Chiến" }
        Building { objectName: "Btn_Sacrifice"; x: 0; y: 430; size: 230; sprite: "LegionSacrifice"; text: "Hiến Tế" }
        Building { objectName: "SkillBtn"; x: 420; y: 480; size: 230; sprite: "LegionSkillPage"; text: "Kỹ Năng" }
        Building { objectName: "ShopBtn"; x: 830; y: 480; size: 230; sprite: "LegionShop"; text: "Chợ Quân Đoàn"; LanguageSetting on text { textId: 1548 } }
        Building { objectName: "RedPacketBtn"; x: 1230; y: 450; size: 200; sprite: "LegionRedPacketPage"; text: "Lì Xì" }
    }

    Lacquer {
        x: 24; y: 20; width: 620; height: 176
        ResourceIcon { objectName: "Flag"; x: 22; y: 26; width: 124; named: false }
        Column {
            x: 170; y: 18; spacing: 6
            Row {
                spacing: 20
                Title { objectName: "LegionNameLabel"; width: 270; shrink: true }
                Label { objectName: "LegionLv"; anchors.verticalCenter: parent.verticalCenter; color: Theme.goldText; font.bold: true }
            }
            ProgressBar { objectName: "ExpSlider"; width: 424 }
            Label { objectName: "ContributeLabel"; color: Theme.softText; font.pixelSize: 27 }
        }
    }
    Row {
        objectName: "BtnBottomRightGrid"
        anchors { right: parent.right; rightMargin: 24; bottom: parent.bottom; bottomMargin: 20 }
        layoutDirection: Qt.RightToLeft
        IconButton { objectName: "Btn_LegionRank"; width: 160; sprite: "LegionRankPage"; text: "Xếp Hạng" }
        IconButton { objectName: "Btn_LegionUp"; width: 160; sprite: "LegionUpSuc"; text: "Nâng Cấp" }
    }
    CloseButton { objectName: "BackBtn"; x: parent.width - 120; y: 110 }
}
