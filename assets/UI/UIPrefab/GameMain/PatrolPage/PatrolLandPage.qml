import QtQuick
import Look

Dialog {
    titleName: "LandName"
    maskName: "CloseMask"; closeName: "BtnClose"
    panelWidth: 1500
    buttons: [
        PushButton { objectName: "BtnChangeCard"; text: "Đổi Tướng"; style: "jade" },
        FightButton { objectName: "BtnChallenge" },
        PushButton { objectName: "BtnBeginPatrol"; text: "Lên Đường"; width: 360 },
        PushButton { objectName: "BtnGetAward"; text: "Nhận Thưởng"; width: 360 },
        PushButton { objectName: "BtnPacifyRiot"; text: "Dẹp Loạn"; width: 360 }
    ]
    Row {
        spacing: 36
        Niche {
            width: 340; height: 560; quality: hero.quality
            Hero { id: hero; objectName: "RoleParent"; x: 140; y: 430; scale: 1.5 }
            Label { objectName: "RoleName"; anchors.horizontalCenter: parent.horizontalCenter; y: 476; width: 320; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 32; bold: true } }
            PushButton { objectName: "BtnSelectCard"; anchors.centerIn: parent; text: "+ Chọn Tướng"; style: "jade" }
        }
        Item {
            width: 1000; height: 560
            Column {
                objectName: "CanAttackPanel"
                width: parent.width
                spacing: 28
                Label { objectName: "LandDesc"; width: parent.width; font.pixelSize: 32 }
                Label { objectName: "Power"; color: Theme.goldText; font { pixelSize: 32; bold: true } }
                Title { text: "Thưởng chiếm đất" }
                Item { width: parent.width; height: 182; AwardRow { objectName: "AttackAwardGrid" } }
            }
            Column {
                objectName: "CanPatrolPanel"
                width: parent.width
                spacing: heroesThere.visible ? 12 : 24
                Label { objectName: "CanPatrolRoleDesc"; width: parent.width; font.pixelSize: 30 }
                Row {
                    objectName: "Choice"
                    spacing: 30
                    PatrolChoice {}
                    CostRow { objectName: "PatrolCost"; anchors.verticalCenter: parent.verticalCenter }
                }
                Column {
                    id: heroesThere
                    objectName: "NullCard"
                    width: parent.width
                    spacing: 12
                    Title { objectName: "NullCardAwardTitle" }
                    Item { width: parent.width; height: 182; AwardRow { objectName: "NullCardAwardGrid" } }
                }
                Title { objectName: "AwardTitle" }
                Item { width: parent.width; height: 182; AwardRow { objectName: "CanPatrolAwardGrid"; narrow: true } }
            }
            Column {
                objectName: "PatrolingPanel"
                width: parent.width
                spacing: 14
                Label { objectName: "PatrolTimeShow"; width: parent.width; font { pixelSize: 30; bold: true } }
                Label { objectName: "EventCDTimeShow"; width: parent.width; color: Theme.softText; font.pixelSize: 27 }
                Surface {
                    surface: "well"; width: parent.width; height: 260
                    ScrollView {
                        objectName: "EventScrollView"
                        anchors { fill: parent; margins: 16 }
                        Label { objectName: "EventDesc"; width: parent.width; font.pixelSize: 27; lineHeight: 1.15 }
                    }
                }
                Item { width: parent.width; height: 182; AwardRow { objectName: "PatrolingAwardGrid" } }
            }
        }
    }
}
