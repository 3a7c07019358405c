import QtQuick
import Look

ListPage {
    title: "Bạn Hữu"
    backName: "BackBtn"
    scenery: "teahouse"
    tabs: [
        Tab { objectName: "FriendBtn"; text: "Bạn Hữu" },
        Tab { objectName: "VigorBtn"; text: "Tinh Lực" },
        Tab { objectName: "BlacklistBtn"; text: "Danh Sách Đen" },
        Tab { objectName: "FriendApplyBtn"; text: "Lời Mời" }
    ]

    // What stands behind a tab: its players, and along the foot what can be done with all of them.
    component Players: Item {
        default property alias cell: list.cell
        property alias rows: list.objectName
        property alias foot: foot.data
        property alias company: list.company
        anchors.fill: parent
        ScrollList {
            id: list
            anchors { fill: parent; bottomMargin: foot.children.length ? 100 : 0 }
            company: ["12021", "12031", "12041"]
            cellWidth: width / 2; cellHeight: 168
        }
        Row { id: foot; anchors { right: parent.right; bottom: parent.bottom } spacing: 24 }
    }
    component Count: Label { height: 80; verticalAlignment: Text.AlignVCenter; color: Theme.goldText }

    Players {
        objectName: "FriendPagePanel"; rows: "FriendItemParent"
        foot: [
            Count { objectName: "FriendNumLabel" },
            PushButton { objectName: "RecommendBtn"; text: "Gợi Ý"; style: "jade" },
            PushButton { objectName: "AddBtn"; text: "Thêm Bạn" }
        ]
        PlayerEntry {
            side: Column {
                spacing: 6
                Label { objectName: "TimeLabel"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText; font.pixelSize: 27 }
                PushButton { objectName: "DonateVigorBtn"; width: 170; text: "Tặng"; style: "jade" }
                Label { objectName: "AlreadyDonateTip"; anchors.horizontalCenter: parent.horizontalCenter; text: "Đã tặng"; color: Theme.good }
            }
        }
    }
    Players {
        objectName: "VigorPagePanel"; rows: "VigorItemParent"
        foot: [
            Count { objectName: "VigorRecvNum" },
            PushButton { objectName: "OnekeyRecvVigorBtn"; text: "Nhận Tất Cả" }
        ]
        PlayerEntry {
            side: Column {
                spacing: 6
                Label { objectName: "Time"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText; font.pixelSize: 27 }
                PushButton { objectName: "GetVigorBtn"; width: 170; text: "Nhận"; style: "jade" }
            }
        }
    }
    Players {
        objectName: "BlacklistPagePanel"; rows: "BlacklistItemParent"
        company: ["11031"]
        PlayerEntry {
            side: PushButton { objectName: "DisblacklistBtn"; width: 170; text: "Bỏ Chặn"; style: "quiet" }
        }
    }
    Players {
        objectName: "FriendApplyPagePanel"; rows: "FriendApplyItemParent"
        company: ["13021", "13031"]
        foot: PushButton { objectName: "OnekeyAgreeBtn"; text: "Đồng Ý Tất Cả" }
        PlayerEntry {
            side: Row {
                spacing: 12
                PushButton { objectName: "AgreeBtn"; width: 150; text: "Đồng Ý"; style: "jade" }
                PushButton { objectName: "RefuseBtn"; width: 130; text: "Từ Chối"; style: "quiet" }
            }
        }
    }
    EmptyTip { objectName: "NotTold"; anchors.verticalCenterOffset: -70 }
    Column {
        objectName: "NullDataSubPanel"
        anchors { centerIn: parent; verticalCenterOffset: -70 }
        spacing: 30
        Label { objectName: "NullDataTitle"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText; font.pixelSize: 32 }
        PushButton { objectName: "NullDataBtn"; anchors.horizontalCenter: parent.horizontalCenter; style: "jade" }
    }
}
