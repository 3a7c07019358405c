import QtQuick
import Look

Dialog {
    title: "Hồ Sơ"
    panelWidth: 1640
    maskName: "BtnBlackBg"; closeName: "BtnClose"

    // What comes back by itself, and when.
    component Stamina: Row {
        property alias sprite: picture.sprite
        property string widgets
        property string add
        spacing: 18
        height: 80
        Picture { id: picture; anchors.verticalCenter: parent.verticalCenter; width: 56 }
        Column {
            width: 160; anchors.verticalCenter: parent.verticalCenter
            Label { objectName: widgets + "Value"; font { pixelSize: 30; bold: true } }
            Label { objectName: widgets + "TimeLeftValue"; color: Theme.softText }
        }
        PushButton { objectName: add; width: 84; text: "+"; style: "jade" }
    }

    Tabs {
        anchors.horizontalCenter: parent.horizontalCenter
        Tab { objectName: "BtnUserInfo"; text: "Thông Tin" }
        Tab { objectName: "BtnSystemSet"; text: "Cài Đặt" }
    }
    Item {
        width: parent.width; height: 640
        Item {
            objectName: "UserInfoObj"
            anchors.fill: parent
            Niche {
                width: 440; height: parent.height; quality: hero.quality
                Hero { id: hero; objectName: "Hero"; x: 220; y: 540; scale: 1.95 }
            }
            ResourceIcon { objectName: "SpriteHead"; x: 480; width: 116 }
            Column {
                x: 620
                Row {
                    spacing: 16
                    Title { objectName: "UserName"; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 38 }
                    PushButton { objectName: "BtnReviseName"; width: 120; height: 76; text: "Đổi"; style: "quiet" }
                }
                Row {
                    spacing: 20
                    Label { objectName: "LabelLevel"; font { pixelSize: 30; bold: true } }
                    Label { objectName: "LabelVip"; color: Theme.goldText; font { pixelSize: 30; bold: true } }
                    Label { text: "⚔"; font.pixelSize: 30 }
                    Label { objectName: "LabelCardPowValue"; color: Theme.goldText; font { pixelSize: 30; bold: true } }
                }
            }
            Column {
                x: 480; y: 136
                spacing: 8
                ProgressBar {
                    objectName: "SliderLevelBg"; width: 520; height: 36
                    Label { objectName: "LabelEx"; anchors.centerIn: parent; font { pixelSize: 27; bold: true } }
                }
                Label { objectName: "ServerIdContent"; color: Theme.softText }
                Row {
                    spacing: 16
                    Label { anchors.verticalCenter: parent.verticalCenter; text: "ID:"; color: Theme.softText }
                    Label { objectName: "PlayerIdContent"; anchors.verticalCenter: parent.verticalCenter }
                    PushButton { objectName: "CopyBtn"; width: 170; height: 76; text: "Sao Chép"; style: "quiet" }
                }
            }
            Column {
                anchors.right: parent.right
                spacing: 16
                Stamina { sprite: "Icon_Energy"; widgets: "Energy"; add: "BtnAddEnergy" }
                Stamina { sprite: "Icon_Vigor"; widgets: "Vigor"; add: "BtnAddVigor" }
                Stamina { sprite: "Icon_CrusadeToken"; widgets: "Challenge"; add: "BtnAddChallenge" }
            }
            Item {
                objectName: "FashionObj"
                anchors { left: parent.left; leftMargin: 480; right: parent.right; bottom: parent.bottom }
                height: 296
                Title { text: "Ngoại Trang" }
                ScrollList {
                    objectName: "FashionItemParent"
                    y: 56; width: parent.width; height: 236
                    sideways: true; lines: 1
                    cellWidth: 196; cellHeight: 236
                    Item {
                        ResourceIcon { objectName: "Icon"; x: 30; y: 6; width: 136 }
                        Surface {
                            objectName: "LabelHasEquip"; surface: "pill"; x: 44; y: 108; width: 108; height: 36
                            Label { anchors.centerIn: parent; text: "Đang mặc"; color: Theme.good; font.pixelSize: 27 }
                        }
                        PushButton { objectName: "BtnEquip"; x: 18; y: 154; width: 160; height: 76; text: "Mặc" }
                        PushButton { objectName: "BtnUnload"; x: 18; y: 154; width: 160; height: 76; text: "Cởi"; style: "quiet" }
                    }
                }
                Message { objectName: "LabelNoFashion"; y: 130; text: "Chưa có ngoại trang"; color: Theme.faintText }
            }
        }
        Item {
            objectName: "SystemInfoObj"
            anchors.fill: parent
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 30; spacing: 90
                Toggle { objectName: "MusicSetting"; text: "Nhạc nền" }
                Toggle { objectName: "EffectSetting"; text: "Âm thanh" }
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 200; spacing: 36
                PushButton { objectName: "BtnNotice"; width: 340; text: "Bảng Tin"; style: "jade" }
                PushButton { objectName: "BtnConnectGM"; width: 340; text: "Liên Hệ GM"; style: "jade" }
                PushButton { objectName: "BtnBugReport"; width: 340; text: "Góp Ý"; style: "jade" }
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 400; spacing: 36
                PushButton { objectName: "BtnSwitchAccount"; width: 340; text: "Đổi Tài Khoản"; style: "quiet" }
                PushButton { objectName: "BtnExitLogin"; width: 340; text: "Thoát Game"; style: "quiet" }
            }
            Label {
                objectName: "LabelVersion"
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                color: Theme.faintText; font.pixelSize: 27
            }
        }
    }
}
