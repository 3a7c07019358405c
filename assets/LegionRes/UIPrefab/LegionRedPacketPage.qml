import QtQuick
import Look

ListPage {
    title: "Lì Xì Quân Đoàn"
    backName: "BackBtn"
    scenery: "village"
    tabs: [
        Tab { objectName: "BtnReceiveTap"; text: "Nhận Lì Xì" },
        Tab { objectName: "BtnSendTap"; text: "Phát Lì Xì" }
    ]
    PushButton { objectName: "BtnRank"; anchors.right: parent.right; text: "🏆 Bảng Phúc Lộc"; style: "jade" }

    Item {
        objectName: "ReceiveMoneyTap"
        anchors.fill: parent
        Label { objectName: "TodayLeftRecvTimes"; y: 18; color: Theme.goldText; font { pixelSize: 32; bold: true } }
        ScrollList {
            objectName: "ItemParent"
            anchors { fill: parent; topMargin: 100 }
            company: ["13081", "13031"]
            lines: 2; cellWidth: width / 2; cellHeight: 190
            Item {
                width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                Card {
                    anchors { fill: parent; margins: 8 }
                    Picture { id: picture; objectName: "Picture"; x: 24; width: 124; anchors.verticalCenter: parent.verticalCenter }
                    Column {
                        anchors { left: picture.right; leftMargin: 24; right: side.left; rightMargin: 16; verticalCenter: parent.verticalCenter }
                        spacing: 8
                        Title { objectName: "Player"; width: parent.width; height: 40; shrink: true; font.pixelSize: 30 }
                        Label { objectName: "Content"; color: Theme.softText }
                        ProgressBar { objectName: "Taken"; width: parent.width; tone: Theme.bad }
                    }
                    Item {
                        id: side
                        anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
                        width: 200; height: 80
                        PushButton { objectName: "BtnGet"; width: parent.width; text: "Nhận" }
                        Label { objectName: "BtnLock"; anchors.centerIn: parent; text: "Đã hết"; color: Theme.faintText }
                        Label { objectName: "HasGet"; anchors.centerIn: parent; text: "Đã nhận"; color: Theme.good; font.bold: true }
                    }
                }
            }
        }
        EmptyTip { objectName: "NotTold" }
        Column {
            objectName: "Nothing"
            anchors.centerIn: parent
            width: parent.width
            spacing: 30
            Message { text: "Chưa ai phát lì xì, hãy mở hàng cho anh em!"; color: Theme.faintText }
            PushButton { objectName: "BtnSendPage"; anchors.horizontalCenter: parent.horizontalCenter; text: "Phát Lì Xì" }
        }
    }

    Item {
        objectName: "SendMoneyTap"
        anchors.fill: parent
        Hero { objectName: "RoleParent"; x: 230; y: parent.height - 120; scale: 2.4 }

        component Packet: Well {
            id: packet
            property alias sprite: picture.sprite
            property string sycee
            property string shares
            width: 300; height: 380
            Picture { id: picture; anchors.horizontalCenter: parent.horizontalCenter; y: 30; width: 190 }
            CostRow { anchors.horizontalCenter: parent.horizontalCenter; y: 246; sprite: "Icon_Sycee"; text: packet.sycee }
            Label { anchors.horizontalCenter: parent.horizontalCenter; y: 306; text: "chia " + packet.shares + " phần"; color: Theme.softText }
        }
        Column {
            anchors { right: parent.right; rightMargin: 60; verticalCenter: parent.verticalCenter; verticalCenterOffset: 30 }
            spacing: 40
            Row {
                spacing: 30
                Packet { objectName: "BtnRed200"; sprite: "Icon_RedPacket5"; sycee: "200"; shares: "10" }
                Packet { objectName: "BtnRed500"; sprite: "Icon_RedPacket10"; sycee: "500"; shares: "15" }
                Packet { objectName: "BtnRed1000"; sprite: "Icon_RedPacket20"; sycee: "1.000"; shares: "20" }
            }
            Message { objectName: "LabelSendHintLeft"; color: Theme.softText }
            PushButton { objectName: "BtnSendMoney"; anchors.horizontalCenter: parent.horizontalCenter; width: 360; text: "Phát Lì Xì" }
        }
    }
}
