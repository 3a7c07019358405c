import QtQuick
import Look

Dialog {
    maskName: "MaskClose"; closeName: "CloseBtn"; titleName: "TollgateName"
    panelWidth: 1240
    buttons: [
        PushButton { objectName: "LineupBtn"; text: "Bố Trận"; style: "jade"; width: 300 },
        FightButton { objectName: "ChallengeBtn" }
    ]
    Row {
        spacing: 50
        Item {
            width: 380; height: 460
            Niche { anchors.fill: parent }
            Hero { objectName: "Guard"; x: 190; y: 390; scale: 1.6; flip: true }
            Picture { objectName: "CampSprite"; x: 18; y: 18; width: 84 }
        }
        Column {
            width: 690
            anchors.verticalCenter: parent.verticalCenter
            spacing: 26
            Label { objectName: "CampTip"; color: Theme.softText; font.pixelSize: 30 }
            ProgressBar { objectName: "HpSlider"; width: parent.width; height: 40; tone: Theme.bad }
            Row {
                spacing: 12
                Picture { sprite: "Icon_LegionContribution"; width: 44 }
                Label { objectName: "ContriLabel"; font.pixelSize: 30 }
            }
            Label { objectName: "KillContriLabel"; font.pixelSize: 30 }
            Label { objectName: "FiniExpLabel"; font.pixelSize: 30 }
            Label { objectName: "ChallengeTimesLabel"; color: Theme.goldText; font { pixelSize: 32; bold: true } }
        }
    }
}
