import QtQuick
import Look

ListPage {
    id: page
    title: "Chiến Lệnh"
    backName: "BtnClose"
    scenery: "blossoms"
    tabs: [
        Tab { objectName: "Tab1"; text: "Nhiệm Vụ" },
        Tab { objectName: "Tab2"; text: "Phần Thưởng" },
        Tab { objectName: "Tab3"; text: "Xếp Hạng" }
    ]

    component Prize: ResourceIcon {
        id: prize
        property bool locked
        property bool done
        anchors.horizontalCenter: parent.horizontalCenter
        width: 120; named: false
        opacity: done ? .5 : 1
        Picture { visible: prize.locked; anchors { right: parent.right; top: parent.top; margins: -8 } width: 44; sprite: "Icon_Lock" }
        Label { visible: prize.done; anchors.centerIn: parent; text: "✔"; color: Theme.good; font { pixelSize: 64; bold: true } }
    }

    Surface {
        surface: "medal"
        width: 96; height: 96
        Title { objectName: "Level"; anchors.centerIn: parent; font.pixelSize: 42 }
    }
    ProgressBar { objectName: "Slider"; x: 120; y: 10; width: 620 }
    Label { objectName: "ActivityEndTime"; x: 122; y: 56; color: Theme.softText; font.pixelSize: 27 }
    PushButton { objectName: "Plus"; x: 764; y: 8; width: 190; text: "+ Điểm"; style: "quiet" }
    PushButton { objectName: "BtnBuy"; anchors.right: parent.right; y: 8; width: 620; style: "jade" }
    Label { objectName: "Bought"; anchors.right: parent.right; y: 28; text: "Đã có Chiến Lệnh Cao Cấp"; color: Theme.good; font { pixelSize: 30; bold: true } }

    Item {
        objectName: "TaskPanel"
        anchors { fill: parent; topMargin: 110 }
        ScrollList {
            objectName: "Tasks"
            anchors.fill: parent
            cellWidth: width; cellHeight: 132
            AwardEntry {}
        }
    }
    Item {
        objectName: "AwardPanel"
        anchors { fill: parent; topMargin: 110 }
        Item {
            id: captions
            y: Math.max(0, (parent.height - 100 - height) / 2)
            width: 200; height: 560
            Label { y: 126; text: "Miễn phí"; font { pixelSize: 30; bold: true } }
            Label { y: 330; width: 190; text: "Chiến Lệnh Cao Cấp"; color: Theme.goldText; font { pixelSize: 30; bold: true } }
            Picture { objectName: "VipLock"; x: 30; y: 416; width: 64; sprite: "Icon_Lock" }
        }
        ScrollList {
            objectName: "Levels"
            anchors { left: captions.right; right: parent.right; top: captions.top }
            height: 560
            sideways: true; lines: 1
            cellWidth: 168; cellHeight: 560
            Item {
                width: 168; height: 560
                Title { objectName: "Level"; y: 8; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 30 }
                Label { objectName: "Score"; y: 38; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText; font.pixelSize: 27 }
                Card { x: 6; y: 74; width: 156; height: 148; Prize { objectName: "Nor1"; y: 14 } }
                Surface {
                    surface: "well"
                    x: 6; y: 236; width: 156; height: 290
                    Prize { objectName: "Vip1"; y: 16 }
                    Prize { objectName: "Vip2"; y: 152 }
                }
            }
        }
        PushButton { objectName: "BtnGetAward"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom } width: 400; text: "Nhận Tất Cả" }
    }
    EventRank { objectName: "RankPanel"; anchors { fill: parent; topMargin: 110 } caption: "Điểm Chiến Lệnh" }

    Item {
        objectName: "BuyScorePanel"
        parent: page
        anchors.fill: parent
        Rectangle { objectName: "BtnBlack"; anchors.fill: parent; color: "#b0000000" }
        Board {
            anchors.centerIn: parent
            width: 820; height: 470
            Title { y: 40; anchors.horizontalCenter: parent.horizontalCenter; text: "Mua Điểm Chiến Lệnh"; font.pixelSize: 38 }
            Row {
                y: 130; anchors.horizontalCenter: parent.horizontalCenter
                spacing: 20
                PushButton { objectName: "BtnReduce"; width: 150; text: "−100"; style: "quiet" }
                Surface { surface: "well"; width: 260; height: 80; Title { objectName: "InputBuyCount"; anchors.centerIn: parent; font.pixelSize: 40 } }
                PushButton { objectName: "BtnAdd"; width: 150; text: "+100"; style: "quiet" }
            }
            Label { objectName: "NoteCost"; y: 240; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText; font.pixelSize: 28 }
            Row {
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 44 }
                spacing: 40
                PushButton { objectName: "BtnCancel"; width: 280; text: "Huỷ"; style: "quiet" }
                PushButton { objectName: "BtnConfirm"; width: 280; text: "Mua" }
            }
        }
    }
}
