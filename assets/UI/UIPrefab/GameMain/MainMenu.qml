import QtQuick
import Engine
import Look

Page {
    id: page
    soft: false

    // Doors of one kind, which close their ranks when one is hidden.
    component Doors: Flow {
        id: doors
        property string plate
        property real room: 166  // for a name
        Template { objectName: "Door"; IconButton { size: 76; width: doors.room; plate: doors.plate } }
    }
    // More doors than there is room for, in a drawer before the others. A touch beside it closes it.
    component Drawer: Item {
        id: drawer
        property string closeName
        property string gridName
        anchors.fill: parent
        visible: false
        Item { objectName: drawer.closeName; anchors.fill: parent }
        Lacquer {
            objectName: "ContentRoot"
            anchors { left: parent.left; leftMargin: 4; bottom: parent.bottom }
            width: parent.width - 396; height: grid.height + 8
            transformOrigin: Item.BottomRight
            Flow {
                id: grid
                objectName: drawer.gridName
                x: 24; y: 4; width: parent.width - 48
                Template { objectName: "Door"; IconButton { size: 104; width: 204 } }
            }
            Surface {  // as all beside the doors
                surface: "quiet"
                x: parent.width - 60; y: -32; width: 84; height: 80
                Label { anchors.centerIn: parent; text: "✕"; font.pixelSize: 33 }
            }
        }
    }
    component Money: Item {
        property alias sprite: pill.sprite
        property alias text: pill.text
        width: 222; height: 76
        MoneyPill { id: pill; more: true; anchors.verticalCenter: parent.verticalCenter; width: parent.width }
    }
    // Where a hero of the lineup stands, or could stand. Its origin is the ground.
    component Place: Item {
        id: place
        readonly property bool behind: y < -200  // others stand before his feet
        Item {
            objectName: "TouchEnter"
            x: -110; y: -130; width: 220; height: 180
            Surface {
                surface: "door-tile"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 46 } width: 92; height: 92; opacity: .85
                Picture { objectName: "Sign"; anchors.centerIn: parent; width: 56 }
            }
            Label { objectName: "LabelTouchLineUp"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom } font { pixelSize: 30 / place.scale; bold: true } }
        }
        Item { objectName: "Particle"; scale: hero.scale }
        Hero {
            id: hero
            objectName: "Model"
            scale: 1.75
            label {  // lies above all heroes, so that it can be read whole
                parent: place.parent; z: 1000
                x: place.x - hero.label.width / 2
                y: place.y + (place.behind ? -256 * hero.scale * place.scale : 34) - hero.label.height / 2
                font.pixelSize: 34
            }
        }
    }

    Texture { objectName: "TexBg"; anchors.fill: parent; sprite: "town" }

    Item {
        objectName: "HeroRing"
        anchors.fill: parent
        Item { objectName: "BtnSlide"; anchors { fill: parent; topMargin: 230; bottomMargin: 170 } }
        Item {
            objectName: "ModelPoint"
            x: parent.width / 2 - 130  // the doors on the right reach further in
            y: parent.height - 208 - (parent.height - 1080) / 2
            Repeater { model: 6; Place { required property int index; objectName: "Model" + index } }
        }
        // He tells what to do next.
        Surface {
            surface: "well"
            x: 20; y: parent.height - 292; width: 140; height: 136
            Item {
                objectName: "ModelPoint_New"
                anchors { fill: parent; margins: 4 }
                clip: true
                Hero { objectName: "Model"; x: 66; y: 218; scale: .95 }
            }
        }
        IconButton { objectName: "Btn_ChangeRole"; x: 2; y: parent.height - 340; size: 52; width: 76; height: 76; sprite: "Icon_Reset"; plate: "tile" }
    }

    Lacquer {
        objectName: "BtnSprHead"
        x: 20; y: 16; width: 420; height: 158
        ResourceIcon { objectName: "SpriteHead"; x: 20; y: 20; width: 118 }
        Column {
            x: 158; y: 16
            Label { objectName: "LabelName"; font { pixelSize: 32; bold: true } }
            Row {
                spacing: 20
                Label { objectName: "LabelLevel" }
                Label { objectName: "LabelVip"; color: Theme.goldText; font.bold: true }
            }
            Label { objectName: "LabelBattleFeat"; color: Theme.goldText; font.bold: true }
        }
    }
    ProgressBar { objectName: "SliderEx"; x: 36; y: 162; width: 388; height: 24 }
    Doors { objectName: "SideGrid"; x: 20; y: 206; width: room; plate: "tile" }

    Row {
        id: money
        anchors { right: parent.right; rightMargin: 24 } y: 6; spacing: 10
        Money { objectName: "BtnAddEnergy"; sprite: "Icon_Energy" }
        Money { objectName: "BtnAddMoney"; sprite: "Icon_Money" }
        Money { objectName: "BtnAddSycee"; sprite: "Icon_Sycee" }
        Money { objectName: "BtnAddCoin"; sprite: "Icon_KP" }
    }
    Column {
        anchors { right: parent.right; rightMargin: 12 } y: 86; spacing: 6
        Doors { objectName: "TopRightGrid"; anchors.right: parent.right; width: page.width - 452; room: 145; layoutDirection: Qt.RightToLeft; plate: "coin" }
        Doors { objectName: "TopRightGrid2"; anchors.right: parent.right; width: 2 * room; layoutDirection: Qt.RightToLeft; plate: "blossom" }
    }
    Doors { objectName: "TopRightGrid3"; anchors { right: parent.right; rightMargin: 12; bottom: parent.bottom; bottomMargin: 162 } width: 3 * room; layoutDirection: Qt.RightToLeft; plate: "blossom" }

    MarqueeLane { objectName: "News"; anchors { left: parent.left; leftMargin: 456; right: money.left; rightMargin: 16 } y: 19 }

    Item {
        objectName: "MainTask"
        x: 166; y: parent.height - 270; width: 500; height: 104
        Surface {
            objectName: "MainTaskContent"
            surface: "bubble"
            anchors.fill: parent
            Label { objectName: "LabelCurTaskText"; x: 34; anchors.verticalCenter: parent.verticalCenter; width: 200; lines: 3; font.pixelSize: 27 }
            ResourceIcon { objectName: "MainTaskAward"; x: 246; anchors.verticalCenter: parent.verticalCenter; width: 84; named: false }
            Label { objectName: "LabelMainTaskLockHint"; anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter } width: 140; horizontalAlignment: Text.AlignHCenter; color: Theme.bad }
            PushButton { objectName: "BtnTaskGoto"; anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter } width: 140; style: "jade"; text: "Đến" }
            PushButton { objectName: "BtnTaskGet"; anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter } width: 140; text: "Nhận" }
        }
    }

    Surface {
        surface: "band"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 146
        Row {
            id: foot
            anchors { left: parent.left; leftMargin: 16; bottom: parent.bottom; bottomMargin: 2 }
            Row { objectName: "FootGrid"; Template { objectName: "Door"; IconButton { size: 104; width: 146 } } }
            IconButton { objectName: "Btn_Backpack"; size: 104; width: 146; sprite: "GoodsBagPage"; text: "Túi Đồ" }
            IconButton { objectName: "BtnMore"; size: 104; width: 146; sprite: "Icon_More"; text: "Thêm" }
        }
        // What opens next.
        Item {
            objectName: "TexBgKD"
            anchors { left: foot.right; leftMargin: 10; right: battle.left; rightMargin: 40; bottom: parent.bottom; bottomMargin: 18 }
            height: 104
            Picture { objectName: "SpriNextLv2"; anchors.verticalCenter: parent.verticalCenter; width: 76 }
            Column {
                anchors { left: parent.left; leftMargin: 86; right: parent.right; verticalCenter: parent.verticalCenter }
                Label { objectName: "LabelNextOpenTitle2"; color: Theme.goldText; font.bold: true }
                Label { objectName: "LabelNextOpen2"; width: parent.width; lines: 2 }
            }
        }
        Row {
            id: battle
            objectName: "BattleGrid"
            anchors { right: parent.right; rightMargin: 18; bottom: parent.bottom; bottomMargin: 14 }
            Template { objectName: "Door"; FightButton { width: 384; height: 138 } }
        }
    }

    Drawer { objectName: "ObjBackpack"; closeName: "BtnBackpackClose"; gridName: "BackpackGrid" }
    Drawer { objectName: "MoreContent"; closeName: "BtnMoreContentClose"; gridName: "MoreGrid" }
}
