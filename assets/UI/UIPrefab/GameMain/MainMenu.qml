import QtQuick
import Engine
import Look

Page {
    id: page
    soft: false

    // Doors that close their ranks when one is hidden.
    component Doors: Flow {
        Template { objectName: "Door"; IconButton { size: 80; width: 138 } }
    }
    // More doors than there is room for. A touch beside the panel closes it.
    component PopOut: Item {
        id: popOut
        property string closeName
        property string gridName
        property string title
        anchors.fill: parent
        visible: false
        Item { objectName: popOut.closeName; anchors.fill: parent }
        Board {
            objectName: "ContentRoot"
            anchors { left: parent.left; leftMargin: 1340 - width; bottom: parent.bottom; bottomMargin: 190 }
            width: grid.width + 64; height: grid.height + 112
            transformOrigin: Item.BottomRight
            Title { text: popOut.title; x: 36; y: 20 }
            Grid {
                id: grid
                objectName: popOut.gridName
                x: 32; y: 88; columns: 4; rowSpacing: 14; columnSpacing: 16
                Template { objectName: "Door"; IconButton { width: 196 } }
            }
        }
    }
    component Money: Item {
        property alias sprite: pill.sprite
        property alias text: pill.text
        width: 234; height: 76
        MoneyPill { id: pill; anchors.verticalCenter: parent.verticalCenter; width: parent.width }
        Label { anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter; verticalCenterOffset: -3 } text: "+"; color: Theme.goldText; font { pixelSize: 40; bold: true } }
    }
    // Where a hero of the lineup stands, or could stand. Its origin is the ground.
    component Place: Item {
        id: place
        property bool covered  // by who stands before him
        Item {
            objectName: "TouchEnter"
            x: -110; y: -130; width: 220; height: 180
            Surface {
                surface: "medal"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 40 } width: 92; height: 92; opacity: .85
                Picture { objectName: "Sign"; anchors.centerIn: parent; width: 56 }
            }
            Label { objectName: "LabelTouchLineUp"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom } font.pixelSize: 30; style: Text.Outline; styleColor: "black" }
        }
        Item { objectName: "Particle"; scale: 1.9 }
        Hero {
            id: hero
            objectName: "Model"
            scale: 1.9
            label {  // lies above all heroes and keeps off the doors, so that it can be read whole
                parent: place.parent; z: 1000
                x: place.x - hero.label.width / 2; y: place.y + (place.covered ? -552 : 70) * place.scale - hero.label.height / 2
                scale: hero.scale * place.scale * Math.min(1, 220 / hero.label.width)
            }
        }
        Rectangle { parent: hero.label; z: -1; visible: place.covered && hero.name; anchors { fill: parent; margins: -4; leftMargin: -10; rightMargin: -10 } radius: 12; color: Theme.shade }
    }

    Texture { objectName: "TexBg"; anchors.fill: parent; sprite: "town" }

    Item {
        objectName: "HeroRing"
        anchors.fill: parent
        Item { objectName: "BtnSlide"; anchors { fill: parent; topMargin: 230; bottomMargin: 170 } }
        Item {
            objectName: "ModelPoint"
            x: parent.width / 2 - 45  // the doors on the right reach further in
            y: parent.height - 420 - (parent.height - 1080) / 3; scale: .88
            Repeater { model: 6; Place { required property int index; objectName: "Model" + index } }
        }
        Item {
            objectName: "ModelPoint_New"
            x: 136; y: parent.height - 318
            Hero { objectName: "Model"; scale: 1.2 }
        }
        IconButton { objectName: "Btn_ChangeRole"; x: 212; y: parent.height - 400; size: 60; width: 76; height: 76; sprite: "Icon_Reset" }
    }

    Lacquer {
        objectName: "BtnSprHead"
        x: 24; y: 20; width: 480; height: 164
        ResourceIcon { objectName: "SpriteHead"; x: 22; y: 22; width: 120 }
        Column {
            x: 164; y: 18
            Label { objectName: "LabelName"; font { pixelSize: 32; bold: true } }
            Row {
                spacing: 20
                Label { objectName: "LabelLevel" }
                Label { objectName: "LabelVip"; color: Theme.goldText; font.bold: true }
            }
            Label { objectName: "LabelBattleFeat"; color: Theme.goldText; font.bold: true }
        }
    }
    ProgressBar { objectName: "SliderEx"; x: 44; y: 172; width: 440; height: 24 }
    Doors { objectName: "SideGrid"; x: 12; y: 212; width: 276 }

    Row {
        anchors { right: parent.right; rightMargin: 28 } y: 14; spacing: 14
        Money { objectName: "BtnAddEnergy"; sprite: "Icon_Energy" }
        Money { objectName: "BtnAddMoney"; sprite: "Icon_Money" }
        Money { objectName: "BtnAddSycee"; sprite: "Icon_Sycee" }
        Money { objectName: "BtnAddCoin"; sprite: "Icon_KP" }
    }
    Column {
        anchors { right: parent.right; rightMargin: 12 } y: 96
        Doors { objectName: "TopRightGrid"; anchors.right: parent.right; width: page.width - 530; layoutDirection: Qt.RightToLeft }
        Doors { objectName: "TopRightGrid2"; anchors.right: parent.right; width: 414; layoutDirection: Qt.RightToLeft }
    }
    Doors { objectName: "TopRightGrid3"; anchors { right: parent.right; rightMargin: 12; bottom: parent.bottom; bottomMargin: 186 } width: 320; spacing: 30; layoutDirection: Qt.RightToLeft }

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 226; spacing: 6
        MarqueeLane { objectName: "ServerNotices"; width: 1060 }
        MarqueeLane { objectName: "CardNews"; width: 1060 }
    }

    Surface { surface: "band"; anchors { left: parent.left; right: parent.right; bottom: parent.bottom } height: 120 }
    Item {
        objectName: "MainTask"
        x: 24; y: parent.height - 282; width: 590; height: 100
        Lacquer {
            objectName: "MainTaskContent"
            anchors.fill: parent
            Label { objectName: "LabelCurTaskText"; x: 22; anchors.verticalCenter: parent.verticalCenter; width: 290; lines: 2; font.pixelSize: 24 }
            ResourceIcon { objectName: "MainTaskAward"; x: 326; anchors.verticalCenter: parent.verticalCenter; width: 86; named: false }
            Label { objectName: "LabelMainTaskLockHint"; anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter } width: 150; horizontalAlignment: Text.AlignHCenter; color: Theme.bad; font.pixelSize: 24 }
            PushButton { objectName: "BtnTaskGoto"; anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter } width: 150; style: "jade"; text: "Đến" }
            PushButton { objectName: "BtnTaskGet"; anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter } width: 150; text: "Nhận" }
        }
    }
    Surface {
        objectName: "TexBgKD"
        surface: "pill"
        anchors { right: parent.right; rightMargin: 440; bottom: parent.bottom; bottomMargin: 186 }
        width: 340; height: 76
        Picture { objectName: "SpriNextLv2"; x: 16; anchors.verticalCenter: parent.verticalCenter; width: 52 }
        Column {
            x: 82; anchors.verticalCenter: parent.verticalCenter
            Label { objectName: "LabelNextOpenTitle2"; color: Theme.goldText; font.pixelSize: 22 }
            Label { objectName: "LabelNextOpen2"; width: 240; height: 30; shrink: true; font.pixelSize: 24 }
        }
    }

    Row {
        anchors { left: parent.left; leftMargin: 24; bottom: parent.bottom; bottomMargin: 14 }
        Row { objectName: "FootGrid"; Template { objectName: "Door"; IconButton { width: 172 } } }
        IconButton { objectName: "Btn_Backpack"; width: 172; sprite: "GoodsBagPage"; text: "Túi Đồ" }
        IconButton { objectName: "BtnMore"; width: 172; sprite: "Icon_More"; text: "Thêm" }
    }
    Row {
        objectName: "BattleGrid"
        anchors { right: parent.right; rightMargin: 40; bottom: parent.bottom; bottomMargin: 34 }
        Template { objectName: "Door"; PushButton { width: 380; height: 120 } }
    }

    PopOut { objectName: "ObjBackpack"; closeName: "BtnBackpackClose"; gridName: "BackpackGrid"; title: "Túi Đồ" }
    PopOut { objectName: "MoreContent"; closeName: "BtnMoreContentClose"; gridName: "MoreGrid"; title: "Thêm" }
}
