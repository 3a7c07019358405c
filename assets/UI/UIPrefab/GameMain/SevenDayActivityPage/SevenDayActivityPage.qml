import QtQuick
import Look

Dialog {
    title: "Lễ Hội Bảy Ngày"
    panelWidth: 1720; spacing: 14
    maskName: "MaskBg"; closeName: "BtnClose"

    component DayButton: Surface {
        property int day
        property alias dot: dot.visible
        property bool chosen
        property bool locked
        objectName: "DayNumSeleBtn" + day
        surface: chosen ? "gold" : "card"
        width: 212; height: 78
        Label {
            anchors.centerIn: parent
            text: "Ngày " + parent.day
            color: parent.chosen ? Theme.text : parent.locked ? Theme.faintText : Theme.text
            font { pixelSize: 30; bold: true }
        }
        RedDot { id: dot; visible: false }
    }
    component Time: Label { color: Theme.goldText; font { pixelSize: 27; bold: true } }

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 14
        Repeater { model: 7; DayButton { day: index + 1 } }
    }
    Item {
        width: parent.width; height: 76
        Tabs {
            Tab { objectName: "Tab1" }
            Tab { objectName: "Tab2" }
            Tab { objectName: "Tab3" }
            Tab { objectName: "Tab4" }
        }
        PushButton { objectName: "Btn_EveryDayHot"; anchors.right: parent.right; height: 76; text: "Bán Chạy"; style: "jade" }
    }
    Item {
        width: parent.width; height: 560
        Item {
            objectName: "ItemParent"
            anchors.fill: parent
            ScrollList {
                objectName: "ItemParent1"
                anchors.fill: parent
                company: ["13091", "13071"]
                cellWidth: width; cellHeight: 138
                AwardEntry {}
            }
        }
        Item {
            objectName: "ItemParent4"
            anchors.fill: parent
            Column {
                objectName: "BuyGameObject"
                anchors.centerIn: parent
                width: parent.width; spacing: 24
                Message { objectName: "OfferName"; color: Theme.goldText; font { pixelSize: 36; bold: true } }
                ResourceIcon { objectName: "ResourceCommonItem"; width: 170; anchors.horizontalCenter: parent.horizontalCenter }
                Item { width: 1; height: 50 }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: 30
                    OldPrice { objectName: "BeforeMoneyNum"; anchors.verticalCenter: parent.verticalCenter }
                    CostRow { objectName: "NowMoneyNum"; sprite: "Icon_Sycee" }
                }
                Item {
                    width: 300; height: 80; anchors.horizontalCenter: parent.horizontalCenter
                    PushButton { objectName: "Item4Buy"; width: parent.width; text: "Mua" }
                    Label { objectName: "SoldOut"; anchors.centerIn: parent; text: "Đã mua"; color: Theme.good; font.bold: true }
                }
            }
        }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 70
        Time { objectName: "ActivityEndTime" }
        Time { objectName: "AcceptAwardTime" }
    }
}
