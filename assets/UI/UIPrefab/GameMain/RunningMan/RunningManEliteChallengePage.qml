import QtQuick
import Look

Dialog {
    maskName: "MaskClose"; closeName: "BtnClose"; titleName: "TollgateName"
    panelWidth: 1300
    buttons: [
        PushButton { objectName: "BtnBuyTimes"; text: "Mua Lượt"; style: "jade" },
        FightButton { objectName: "BtnChallenge" }
    ]
    Row {
        spacing: 40
        Niche {
            width: 340; height: 480
            Hero { objectName: "Guard"; x: 170; y: 410; scale: 1.6; flip: true }
        }
        Column {
            width: 800
            spacing: 24
            Label { objectName: "EliteTimesLabel"; color: Theme.goldText; font { pixelSize: 34; bold: true } }
            Row {
                spacing: 16
                Label { text: "Thắng lần đầu"; color: Theme.softText; font.pixelSize: 30 }
                CostRow { objectName: "FirstAwardLabel"; sprite: "Icon_Prestige" }
                Label { objectName: "PassedTip"; text: "Đã nhận"; color: Theme.good; font { pixelSize: 30; bold: true } }
            }
            Title { text: "Mỗi lần thắng" }
            Item { width: parent.width; height: 182; AwardRow { objectName: "PassAwardGrid" } }
        }
    }
}
