import QtQuick
import Engine
import Look

FieldPage {
    id: page
    scenery: "canal"
    title: "Tuần Tra"; LanguageSetting on title { textId: 1967 } titleName: "Title"
    backName: "BtnReturn"; helpName: "Btn_Help"
    ways: [
        IconButton { objectName: "BtnVisitFriend"; width: 172; sprite: "FriendPage"; text: "Thăm Bạn" },
        IconButton { objectName: "BtnSkill"; width: 172; sprite: "TariningPage"; text: "Kỹ Năng" },
        Label { objectName: "PacifyRiotTimes"; width: 360; anchors.bottom: parent.bottom; leftPadding: 24; bottomPadding: 32; color: Theme.softText; font.pixelSize: 28 }
    ]
    deeds: [
        PushButton { objectName: "BtnReturnSelf"; width: 360; text: "Về Lãnh Địa"; style: "jade" },
        PushButton { objectName: "BtnPatrolOnekey"; width: 360; text: "Tuần Tra Nhanh" },
        PushButton { objectName: "BtnGetAwardOnekey"; width: 360; text: "Nhận Tất Cả"; dot: true }
    ]
    ScrollList {
        objectName: "Lands"
        anchors.fill: parent
        sideways: true; lines: 1; cellWidth: Math.max(310, width / 6); cellHeight: height
        Station {
            wind: .12
            Item {
                id: land
                objectName: "Place"
                property bool locked
                x: -140; y: -230; width: 280; height: 420
                Picture { objectName: "LandIcon"; anchors.horizontalCenter: parent.horizontalCenter; width: 200; grey: land.locked }
                Hero { objectName: "Guard"; x: 204; y: 226; scale: .85 }
                Surface {
                    surface: "title"
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 244; width: 270; height: 66; opacity: land.locked ? .8 : 1
                    Title { objectName: "NameLabel"; anchors.centerIn: parent; font.pixelSize: 32 }
                    RedDot { objectName: "AwardTip"; visible: false }
                }
                Tag { objectName: "State"; x: -10; y: 320; width: 300; shrink: true; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 28; bold: true } }
                Tag { objectName: "TimeLabel"; anchors.horizontalCenter: parent.horizontalCenter; y: 358; font.pixelSize: 27 }
            }
        }
    }
}
