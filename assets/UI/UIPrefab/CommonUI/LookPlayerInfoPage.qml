import QtQuick
import Look

Dialog {
    panelWidth: 1040
    maskName: "MaskClose"; closeName: "BtnClose"
    spacing: 44

    component Action: PushButton { width: 290; style: "jade" }

    Thing {
        icon.width: 190
        Row {
            spacing: 24
            Label { objectName: "LevelLabel"; font { pixelSize: 30; bold: true } }
            Label { objectName: "VipLabel"; color: Theme.goldText; font { pixelSize: 30; bold: true } }
            Label { objectName: "PowerLabel"; font { pixelSize: 30; bold: true } }
        }
        Label { objectName: "GuildLabel"; color: Theme.softText }
        Label { objectName: "UserIdLabel"; color: Theme.faintText; font.pixelSize: 27 }
    }
    Column {
        objectName: "BtnGrid"
        width: parent.width; spacing: 22
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 22
            Action { objectName: "PrivateChatBtn"; text: "Trò Chuyện" }
            Action { objectName: "LookFormationBtn"; text: "Xem Đội Hình" }
            Action { objectName: "BattleBtn"; text: "Khiêu Chiến" }
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 22
            Action { objectName: "AddFriendBtn"; text: "Kết Bạn"; style: "gold" }
            Action { objectName: "DeleteFriendBtn"; text: "Xoá Bạn"; style: "quiet" }
            Action { objectName: "BlacklistBtn"; text: "Chặn"; style: "quiet" }
        }
    }
}
