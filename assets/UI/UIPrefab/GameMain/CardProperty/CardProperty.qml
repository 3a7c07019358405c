import QtQuick
import Engine
import Look
import "../../CommonUI"

Page {
    id: page

    // How strong the hero is, and what the next step makes of him.
    component Growth: StatSteps { objectName: "Growth"; cellWidth: 760; cellHeight: 50 }
    // Texts with a heading each. All are as high as the longest.
    component Paragraphs: CellGrid {
        width: parent.width; height: implicitHeight
        lines: 2
        cellWidth: parent.width / 2
        cellHeight: Math.max(132, ...Array.from(children).map(cell => cell.visible ? cell.needed : 0))
        Component {
            Item {
                readonly property real needed: desc.y + desc.implicitHeight + 24
                width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                Card {
                    anchors { fill: parent; margins: 6 }
                    Label { objectName: "Name"; x: 20; y: 10; width: parent.width - 40; shrink: true; font { pixelSize: 27; bold: true } }
                    Label { id: desc; objectName: "Desc"; x: 20; y: 46; width: parent.width - 40; color: Theme.softText; font.pixelSize: 27 }
                }
            }
        }
    }
    component Heading: Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 24
        height: 60
    }

    Texture { anchors.fill: parent; sprite: "ginkgo" }
    Item {
        id: stage
        anchors { left: parent.left; right: board.left; top: parent.top; bottom: parent.bottom }
        Item {
            anchors.fill: parent
            visible: !artifact.visible
            Item { objectName: "Light"; x: parent.width / 2; y: parent.height * .54; scale: 2.6; opacity: .8 }
            Hero { objectName: "Model"; x: parent.width / 2; y: parent.height - 246; scale: Math.min(2.45, (parent.height - 470) / 272) }  // below his stars
            Column {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 70; width: parent.width - 40
                Label { objectName: "CardName"; width: parent.width; height: 62; shrink: true; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 46; bold: true } }
                Label { objectName: "Card_Camp"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText; font.pixelSize: 28 }
                Stars { objectName: "AwakenStar"; anchors.horizontalCenter: parent.horizontalCenter; maximum: 6; font.pixelSize: 38 }
            }
            PushButton { objectName: "Chage"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 28 } text: "Đổi Tướng"; style: "jade" }
        }
        // It stands in his place: with a light from its first star on, with sparks from the third, and afloat from the fifth.
        Item {
            id: stand
            property int level
            objectName: "Artifact"
            x: (parent.width - width) / 2; y: parent.height * .48 - height / 2
            width: 440; height: 440
            visible: artifact.visible
            Item { objectName: "ArtifactLight"; anchors.centerIn: parent; visible: stand.level >= 10; scale: 2.4 }
            Item { objectName: "ArtifactSparks"; anchors.centerIn: parent; visible: stand.level >= 30; scale: 2.4 }
            Picture {
                width: parent.width; sprite: "1130"
                transform: Translate {
                    SequentialAnimation on y {
                        running: stand.visible && stand.level >= 50
                        loops: Animation.Infinite
                        NumberAnimation { to: -30; duration: 1300; easing.type: Easing.InOutSine }
                        NumberAnimation { to: 30; duration: 1300; easing.type: Easing.InOutSine }
                    }
                }
            }
        }
        Surface {
            surface: "pill"
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 120 }
            width: 330; height: 66
            Label { x: 26; anchors.verticalCenter: parent.verticalCenter; text: "⚔"; font.pixelSize: 34 }
            Label { objectName: "Ce_Label"; anchors.centerIn: parent; color: Theme.goldText; font { pixelSize: 40; bold: true } }
        }
        PushButton { objectName: "Arrow_Lift"; x: 24; y: parent.height * .54; width: 84; text: "◀"; style: "quiet" }
        PushButton { objectName: "Arrow_Rigt"; x: parent.width - 108; y: parent.height * .54; width: 84; text: "▶"; style: "quiet" }
    }
    Lacquer {
        id: board
        anchors { right: parent.right; rightMargin: 50; top: parent.top; topMargin: 156; bottom: parent.bottom; bottomMargin: 36 }
        width: 1250
        Tabs {
            x: 24; y: -75; spacing: 6
            Tab { objectName: "IntroduceBtn"; text: "Tướng"; width: 176 }
            Tab { objectName: "UpBtn"; text: "Thăng Cấp"; width: 176 }
            Tab { objectName: "MForwardBtn"; text: "Tiến Giai"; width: 176 }
            Tab { objectName: "AwakenBtn"; text: "Thức Tỉnh"; width: 176 }
            Tab { objectName: "SkyBtn"; text: "Thiên Mệnh"; width: 184 }
            Tab { objectName: "GetWayBtn"; text: "Nơi Nhận"; width: 176 }
            Tab { objectName: "FateBtn"; text: "Duyên"; width: 176 }
            Tab { objectName: "ArtifactBtn"; text: "Thần Khí"; width: 176 }
        }
        CloseButton { objectName: "ExitBtn" }
        Item {
            anchors { fill: parent; leftMargin: 40; topMargin: 52; rightMargin: 40; bottomMargin: 34 }
            Pane {
                objectName: "Introduce"
                ScrollView {
                    objectName: "Story"
                    anchors.fill: parent
                    Column {
                        width: parent.width
                        spacing: 12
                        Label { objectName: "Introduce_Desc"; width: parent.width; color: Theme.softText; font { pixelSize: 27; italic: true } }
                        Item {
                            width: parent.width; height: 260
                            Title { objectName: "Level"; x: 20; y: 100; font.pixelSize: 52 }
                            Growth { still: true; anchors.horizontalCenterOffset: 150 }
                        }
                        Title { text: "Kỹ năng" }
                        Paragraphs { objectName: "Skills" }
                        Title { text: "Duyên" }
                        Paragraphs { objectName: "Fates" }
                        Title { text: "Thiên phú" }
                        Paragraphs { objectName: "Talents" }
                    }
                }
            }
            Pane {
                objectName: "UpLv"
                Item {
                    Column {
                        width: parent.width
                        spacing: 26
                        Heading {
                            Title { objectName: "ShowLv"; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 52 }
                            ProgressBar { objectName: "ExpStrand"; anchors.verticalCenter: parent.verticalCenter; width: 560; height: 38; tone: "#40b1f2" }
                        }
                        Growth { cellWidth: 900; cellHeight: 68 }
                    }
                    Item {
                        objectName: "Pay"
                        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
                        height: 350
                        Message { objectName: "NoFood"; y: 60; color: Theme.faintText }
                        CellGrid {
                            objectName: "Food"
                            anchors.horizontalCenter: parent.horizontalCenter
                            lines: Math.max(count, 1)
                            width: implicitWidth; height: implicitHeight
                            cellWidth: 190; cellHeight: 180
                            Item { width: 190; height: 180; ResourceIcon { objectName: "Icon"; x: 40 } }
                        }
                        Row {
                            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                            spacing: 60
                            Column {
                                objectName: "Several"
                                spacing: 6
                                CostRow { objectName: "NeedGold5"; anchors.horizontalCenter: parent.horizontalCenter; sprite: "Icon_Money" }
                                PushButton { objectName: "Up5"; width: 320; height: 92; style: "jade" }
                            }
                            Column {
                                spacing: 6
                                CostRow { objectName: "NeedGold"; anchors.horizontalCenter: parent.horizontalCenter; sprite: "Icon_Money" }
                                PushButton { objectName: "AddExp"; width: 320; height: 92 }
                            }
                        }
                    }
                }
            }
            Pane {
                objectName: "Quality"
                Item {
                    Column {
                        width: parent.width
                        spacing: 20
                        Heading {
                            Title { id: evolution; objectName: "Pro_RLv"; font.pixelSize: 44 }
                            Title { objectName: "Up_RLv"; anchors.baseline: evolution.baseline; font.pixelSize: 44 }
                        }
                        Growth { cellWidth: 860; cellHeight: 62 }
                        Label { objectName: "Tianfu_Desc"; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 28 }
                    }
                    Message { objectName: "MFUpMax"; anchors { bottom: parent.bottom; bottomMargin: 120 } text: "Đã tiến giai tối đa"; color: Theme.goldText }
                    Column {
                        objectName: "Pay"
                        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
                        spacing: 12
                        CostList { objectName: "Prop"; anchors.horizontalCenter: parent.horizontalCenter }
                        Label { objectName: "NeedLv"; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.bad }
                        PushButton { objectName: "MF"; anchors.horizontalCenter: parent.horizontalCenter; width: 360; height: 92; text: "Tiến Giai" }
                    }
                }
            }
            Pane {
                objectName: "Awanken"
                Item {
                    Column {
                        width: parent.width
                        spacing: 10
                        Heading {
                            Stars { objectName: "Stars"; anchors.baseline: awakening.baseline; maximum: 6; font.pixelSize: 40 }
                            Title { id: awakening; objectName: "Awaken_StarLv"; font.pixelSize: 40 }
                            Title { objectName: "Awaken_LastStarLv"; anchors.baseline: awakening.baseline; font.pixelSize: 40 }
                        }
                        Growth { cellWidth: 860; cellHeight: 56 }
                        Label { objectName: "Awaken_NextStar"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 27 }
                    }
                    Column {
                        objectName: "Pay"
                        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
                        spacing: 12
                        Row {
                            anchors.horizontalCenter: parent.horizontalCenter
                            spacing: 60
                            CellGrid {
                                objectName: "AwakenEquip"
                                lines: Math.max(count, 1)
                                width: implicitWidth; height: implicitHeight
                                cellWidth: 172; cellHeight: 148
                                Item {
                                    width: 172; height: 148
                                    ResourceIcon { objectName: "Icon"; x: 34; width: 104; named: false }
                                    Label { objectName: "State"; y: 108; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 27 }
                                }
                            }
                            CostList { objectName: "Prop" }
                        }
                        Label { objectName: "NeedLv"; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.bad }
                        PushButton { objectName: "Btn_Awaken"; anchors.horizontalCenter: parent.horizontalCenter; width: 360; height: 92 }
                    }
                }
            }
            Pane {
                objectName: "Sky"
                Item {
                    Column {
                        width: parent.width
                        spacing: 16
                        Heading {
                            Title { text: "Thiên Mệnh"; font.pixelSize: 44 }
                            Title { objectName: "Now_SkyLabel"; font.pixelSize: 44 }
                        }
                        Growth { cellHeight: 46 }
                        ProgressBar { objectName: "SkyExp"; anchors.horizontalCenter: parent.horizontalCenter; width: 800; height: 40; tone: "#b070ff" }
                        Label { objectName: "Sky_ProbabilityDesc"; anchors.horizontalCenter: parent.horizontalCenter }
                    }
                    Row {
                        objectName: "Pay"
                        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                        spacing: 40
                        CostList { objectName: "Sky_ConNum"; anchors.verticalCenter: parent.verticalCenter }
                        PushButton { objectName: "Sky_SkyBtn"; anchors.verticalCenter: parent.verticalCenter; width: 360; height: 92; text: "Nâng Thiên Mệnh" }
                        Toggle { objectName: "AutoSky"; anchors.verticalCenter: parent.verticalCenter; text: "Tự động" }
                    }
                }
            }
            Pane {
                objectName: "GetWay"
                GetWayList { objectName: "GetWayList"; anchors.fill: parent }
            }
            Pane {
                objectName: "Fate"
                ScrollList {
                    objectName: "Partners"
                    anchors.fill: parent
                    cellWidth: width; cellHeight: 157
                    Entry {
                        Label { objectName: "Desc"; width: parent.width; color: Theme.softText; font.pixelSize: 27; lines: 2 }
                        side: PushButton { objectName: "GoWay"; text: "Nơi Nhận"; style: "jade" }
                    }
                }
            }
            Pane {
                id: artifact
                objectName: "ArtifactRoot"
                Item {
                    Column {
                        width: parent.width
                        spacing: 50
                        Title { objectName: "ArtifactLv"; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 44 }
                        Growth { cellWidth: 900; cellHeight: 76 }
                    }
                    Column {
                        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
                        spacing: 12
                        Label { objectName: "LvMaxTip"; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.goldText }
                        CostList { objectName: "Good"; anchors.horizontalCenter: parent.horizontalCenter }
                        PushButton { objectName: "ArtifactUpgradeBtn"; anchors.horizontalCenter: parent.horizontalCenter; width: 360; height: 92 }
                    }
                }
            }
        }
    }
    Item {
        objectName: "Succeed"
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: "#2a0c24" }  // until the sky is painted
        Texture { anchors.fill: parent; sprite: "glory" + Math.max(5, Math.min(champion.quality, 7)) }
        TouchArea { anchors.fill: parent }
        Item { x: champion.x; y: champion.y - 350; scale: 3.4; objectName: "Shine" }
        Hero { id: champion; objectName: "Hero"; x: parent.width * .32; y: parent.height - 190; scale: 2.9 }
        Column {
            id: reached
            anchors.verticalCenter: parent.verticalCenter
            x: parent.width * .54
            width: parent.width * .46 - 60
            spacing: 30
            Stars { id: stars; objectName: "Stars"; anchors.horizontalCenter: parent.horizontalCenter; maximum: 6; font.pixelSize: 84; Entrance { item: stars; after: 120; from: 3 } }
            Headline { objectName: "Title"; width: parent.width; height: 170 }
            Lacquer {
                width: parent.width; height: made.height + 90
                Column {
                    id: made
                    y: 45; width: parent.width
                    spacing: 20
                    Growth { cellHeight: 62 }
                    Label { objectName: "Gained"; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter; width: 760; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 30 }
                }
            }
        }
        Label { anchors { horizontalCenter: reached.horizontalCenter; bottom: parent.bottom; bottomMargin: 40 } text: "Chạm để tiếp tục" }
    }
}
