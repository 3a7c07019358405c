import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }

    component MonthCard: Card {
        id: card
        property string number
        property alias title: title.text
        property alias sprite: picture.sprite
        width: 590; height: 760
        Title { id: title; y: 26; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 42 }
        Picture { id: picture; y: 92; width: 170; anchors.horizontalCenter: parent.horizontalCenter }
        Label { objectName: "LabelTime" + card.number; y: 270; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.good; font { pixelSize: 28; bold: true } }
        Label { objectName: "LabelSycee" + card.number; y: 312; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.goldText; font { pixelSize: 38; bold: true } }
        Label { objectName: "LabelBonus" + card.number; y: 370; width: 520; anchors.horizontalCenter: parent.horizontalCenter; horizontalAlignment: Text.AlignHCenter }
        Label { objectName: "PayGive" + card.number; y: 456; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText }
        ResourceIcon { objectName: "Gift" + card.number; y: 508; width: 120; named: false; anchors.horizontalCenter: parent.horizontalCenter }
        Item {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 22 }
            width: 300; height: 80
            PushButton { objectName: "BtnBuyMonthCard" + card.number; width: 300; text: "Mua"; style: "jade" }
            PushButton { objectName: "BtnGetMonthCard" + card.number; width: 300; text: "Nhận"; dot: true }
            Label { objectName: "HasGetMonthCard" + card.number; anchors.centerIn: parent; text: "Hôm nay đã nhận"; color: Theme.good; font.bold: true }
        }
    }

    Row {
        id: cards
        anchors { centerIn: parent; verticalCenterOffset: -24 }
        spacing: 40
        MonthCard { number: "25"; title: "Thẻ Tháng"; sprite: "30" }
        MonthCard { number: "50"; title: "Thẻ Trọn Đời"; sprite: "31" }
    }
    Label { objectName: "DaysAway"; anchors { horizontalCenter: parent.horizontalCenter; top: cards.bottom; topMargin: 14 } }
}
