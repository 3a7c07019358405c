import QtQuick
import Look

Dialog {
    id: page
    maskName: "MaskClose"; closeName: "BtnClose"; titleName: "Name"
    panelWidth: 1380
    buttons: [
        PushButton { objectName: "BtnSweep"; style: "jade"; width: 300 },
        PushButton { objectName: "BtnMore"; text: "Mua Thêm Lượt"; width: 360 },
        FightButton { objectName: "BtnFight" }
    ]

    component Fact: Row {
        property alias text: label.text
        property alias valueName: value.objectName
        spacing: 12
        Label { id: label; color: Theme.softText; font.pixelSize: 28 }
        Label { id: value; font { pixelSize: 28; bold: true } }
    }

    Row {
        spacing: 40
        Item {
            width: 400; height: 560
            Niche { anchors.fill: parent }
            Hero { objectName: "Model"; x: 200; y: 456; scale: 1.5; flip: true }
            Stars { objectName: "Stars"; anchors.horizontalCenter: parent.horizontalCenter; y: 484; maximum: 3; font.pixelSize: 60 }
            Bubble { objectName: "Words"; visible: text !== ""; x: (parent.width - width) / 2; y: -24; widest: 380; above: true }
        }
        Column {
            width: 820
            spacing: 20
            Label { objectName: "Desc"; width: parent.width; font.pixelSize: 30 }
            Row {
                spacing: 60
                Fact { text: "Lực chiến đề nghị"; valueName: "NeedPower" }
                Fact { text: "Của bạn"; valueName: "OwnPower" }
            }
            Row {
                spacing: 60
                Fact { text: "Lượt hôm nay"; valueName: "Times" }
                CostRow { objectName: "Energy"; sprite: "Icon_Energy" }
                Row {
                    objectName: "FirstWin"
                    spacing: 12
                    Label { text: "Thắng lần đầu"; color: Theme.softText; font.pixelSize: 28 }
                    CostRow { objectName: "FirstWinSycee"; sprite: "Icon_Sycee" }
                }
            }
            Title { text: "Có thể rơi" }
            Item { width: parent.width; height: 212; AwardRow { objectName: "Awards"; narrow: true } }
        }
    }
}
