import QtQuick
import Engine
import Look

FieldPage {
    id: page
    scenery: "camp"
    title: "Phản Quân"; LanguageSetting on title { textId: 1968 }
    backName: "Btn_Close"; helpName: "Rebel_Help"
    ways: [
        IconButton { objectName: "Btn_Embbatle"; width: 172; sprite: "LineUpPage"; text: "Bố Trận" },
        IconButton { objectName: "Btn_Ranking"; width: 172; sprite: "RankListPage"; text: "Xếp Hạng" },
        IconButton { objectName: "Btn_Exploit"; width: 172; sprite: "Icon_BoxOpen"; text: "Thưởng" },
        IconButton { objectName: "Btn_ExploitShop"; width: 250; sprite: "ShopStorePage"; text: "Tiệm Chiến Công"; LanguageSetting on text { textId: 1546 } },
        IconButton { objectName: "Btn_Invite"; width: 172; sprite: "FriendPage"; text: "Kết Bạn" }
    ]

    Lacquer {
        x: 40; width: 600; height: 190
        Column {
            anchors.centerIn: parent
            width: parent.width - 68
            StatRow { width: parent.width; text: "Công trạng"; valueName: "ExploitLabel" }
            StatRow { width: parent.width; text: "Sát thương"; valueName: "DPSLabel" }
            StatRow { width: parent.width; text: "Chiến công"; LanguageSetting on text { textId: 1912 } valueName: "AbilityLabel" }
        }
    }
    CellGrid {
        objectName: "RebelArmyPos"
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 50 }
        lines: 3; cellWidth: Math.min(page.width / 3.2, 620); cellHeight: 600
        width: count * cellWidth; height: cellHeight
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Item {
                objectName: "Rebel"
                property bool killed
                id: rebel
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                width: 380; height: 560
                Hero { objectName: "Model"; x: 190; y: 390; scale: 1.55; flip: true; grey: rebel.killed }
                ProgressBar { objectName: "HP"; visible: !rebel.killed; anchors.horizontalCenter: parent.horizontalCenter; y: 422; width: 280; tone: Theme.bad }
                Title { visible: rebel.killed; anchors.horizontalCenter: parent.horizontalCenter; y: 410; text: "Đã Bị Diệt"; color: Theme.softText }
                Label { objectName: "Name"; anchors.horizontalCenter: parent.horizontalCenter; y: 456; font { pixelSize: 34; bold: true } }
                Tag { objectName: "Find"; y: 504; width: parent.width; height: 36; shrink: true; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 27 }
            }
        }
    }
    Label {
        objectName: "NotTold"
        visible: false
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 240 }
        text: "Thám mã chưa về. Xin đợi một lát…"
        font.pixelSize: 32
    }
    Column {
        objectName: "NoArmy"
        visible: false
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 60 }
        spacing: 20
        Item { anchors.horizontalCenter: parent.horizontalCenter; width: 200; height: 300; Hero { objectName: "Scout"; x: 100; y: 290; scale: 1.4 } }
        Label { text: "Chưa thấy Phản Quân nào. Đánh Ải Chính để truy tìm dấu vết!"; font.pixelSize: 32 }
        PushButton { objectName: "Rebel_GoToWay"; anchors.horizontalCenter: parent.horizontalCenter; text: "Đến Ải Chính" }
    }

    over: [
        Dialog {
            objectName: "ParticularsPanel"
            maskName: "Btn_ClosePar"; closeName: "Btn_ClosePar2"; titleName: "ArmyName"
            panelWidth: 1120
            buttons: [
                PushButton { objectName: "Btn_AllOut"; width: 380; style: "jade" },
                PushButton { objectName: "Btn_Common"; width: 380 }
            ]
            Row {
                spacing: 40
                Surface {
                    surface: "well"; width: 340; height: 420
                    Hero { objectName: "ArmyPos"; x: 170; y: 360; scale: 1.6; flip: true }
                }
                Column {
                    width: 620
                    spacing: 20
                    StatRow { width: parent.width; text: "Cấp"; valueName: "Particulars_Lv" }
                    StatRow { width: parent.width; text: "Bỏ chạy sau"; valueName: "Particulars_Time" }
                    StatRow { width: parent.width; text: "HP"; valueName: "Particulars_Hp" }
                    ProgressBar { objectName: "HpSlider"; width: parent.width; tone: Theme.bad }
                    Row {
                        spacing: 24
                        Label { anchors.verticalCenter: parent.verticalCenter; text: "Thảo phạt lệnh"; LanguageSetting on text { textId: 1917 } color: Theme.softText; font.pixelSize: 30 }
                        CostRow { objectName: "CresadeNum"; anchors.verticalCenter: parent.verticalCenter; sprite: "Icon_CrusadeToken" }
                        PushButton { objectName: "CresadeAdd"; width: 90; text: "+"; style: "jade" }
                    }
                }
            }
        },
        Dialog {
            objectName: "Rank"
            title: "Xếp Hạng Hôm Nay"
            maskName: "CloseRank"; closeName: "CloseRank2"
            panelWidth: 1320
            Tabs {
                anchors.horizontalCenter: parent.horizontalCenter
                Tab { objectName: "ExploitRank_Btn"; text: "Công Trạng" }
                Tab { objectName: "DPSRank_Btn"; text: "Sát Thương" }
                Tab { objectName: "RankAwad_Btn"; text: "Phần Thưởng" }
            }
            Item {
                width: parent.width; height: 602
                Column {
                    objectName: "RankList"
                    width: parent.width
                    spacing: 12
                    Item {
                        width: parent.width; height: 540
                        ScrollList {
                            objectName: "PlayerParent"
                            anchors.fill: parent
                            lines: 1; cellWidth: width; cellHeight: 108
                            PlayerEntry { brief: true; side: Label { objectName: "RankProNum"; color: Theme.goldText; font { pixelSize: 34; bold: true } } }
                        }
                        EmptyTip { objectName: "Nobody"; nobody: "Hôm nay chưa có ai thảo phạt. Hãy là người đầu tiên!" }
                    }
                    Row {
                        anchors.horizontalCenter: parent.horizontalCenter
                        spacing: 50
                        Label { objectName: "MyRank"; color: Theme.goldText; font { pixelSize: 30; bold: true } }
                        CostRow { objectName: "RankAwardNum"; sprite: "Icon_BattleFeat" }
                        Label { objectName: "AimRank"; color: Theme.softText; font.pixelSize: 30 }
                        CostRow { objectName: "RankAwardNum2"; sprite: "Icon_BattleFeat" }
                    }
                }
                ScrollList {
                    objectName: "RankAward"
                    anchors.fill: parent
                    lines: 1; cellWidth: width; cellHeight: 66
                    Item {
                        width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                        Label { objectName: "Body1"; x: 40; anchors.verticalCenter: parent.verticalCenter; color: Theme.goldText; font { pixelSize: 32; bold: true } }
                        Label { objectName: "Body2"; x: 240; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 30 }
                        Label { objectName: "Body3"; x: 730; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 30 }
                        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 2; color: Theme.gold; opacity: .2 }
                    }
                }
            }
        },
        Dialog {
            objectName: "RebelAward"
            title: "Thưởng Công Trạng"
            maskName: "CloseRebelAward"; closeName: "CloseRebelAward2"
            panelWidth: 1400
            buttons: PushButton { objectName: "OneKeyGet"; text: "Nhận Tất Cả" }
            ScrollList {
                objectName: "AwaedItemParent"
                width: parent.width; height: 540
                lines: 1; cellWidth: width; cellHeight: 138
                AwardEntry {}
            }
        }
    ]
}
