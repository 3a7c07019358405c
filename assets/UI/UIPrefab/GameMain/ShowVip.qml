import QtQuick
import Look

ListPage {
    title: "VIP"
    backName: "Back_Btn"
    scenery: "market"
    tabs: [
        Tab { objectName: "PreBtn"; text: "Đặc Quyền" },
        Tab { objectName: "PayBtn2"; text: "Nạp KNB" },
        Tab { objectName: "PayBtnCoin"; text: "Mua Kim Phiếu" }
    ]
    Row {
        spacing: 30
        Title { objectName: "Num"; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 52 }
        ProgressBar { objectName: "VipExp"; anchors.verticalCenter: parent.verticalCenter; width: 760 }
        Label { objectName: "Rush"; anchors.verticalCenter: parent.verticalCenter }
    }
    Item {
        objectName: "PreBodyBg"
        anchors { fill: parent; topMargin: 84 }
        PushButton { objectName: "Arr_Lift"; anchors.verticalCenter: parent.verticalCenter; width: 84; style: "quiet"; text: "◀" }
        PushButton { objectName: "Arr_Right"; anchors { right: parent.right; verticalCenter: parent.verticalCenter } width: 84; style: "quiet"; text: "▶" }
        Surface {
            surface: "well"
            x: 110; width: (parent.width - 250) / 2; height: parent.height
            Title { objectName: "DescName"; x: 34; y: 20 }
            ScrollList {
                objectName: "Desc"
                anchors { fill: parent; leftMargin: 34; topMargin: 80; rightMargin: 20; bottomMargin: 16 }
                cellWidth: width; cellHeight: 46
                Label { width: parent ? parent.cellWidth : 0; height: 46; shrink: true; font.pixelSize: 27 }
            }
        }
        Card {
            objectName: "Gift"
            anchors { right: parent.right; rightMargin: 110 }
            width: (parent.width - 250) / 2; height: parent.height
            Title { objectName: "GiftName"; anchors.horizontalCenter: parent.horizontalCenter; y: 24 }
            AwardGrid { objectName: "Goods"; anchors { top: parent.top; topMargin: 90; bottom: prices.top; bottomMargin: 10 } }
            Row {
                id: prices
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 26 }
                spacing: 30
                OldPrice { objectName: "OldPrice"; anchors.verticalCenter: parent.verticalCenter }
                CostRow { objectName: "Price"; sprite: "Icon_Sycee"; anchors.verticalCenter: parent.verticalCenter }
                PushButton { objectName: "BuyBtn" }
            }
        }
    }
    Item {
        objectName: "Pay"
        anchors { fill: parent; topMargin: 84 }
        ScrollList {
            objectName: "Packs"
            anchors.fill: parent
            cellWidth: width / 5; cellHeight: 360
            GoodsCard { lines: 2 }
        }
    }
    Item {
        objectName: "PayCoin"
        anchors { fill: parent; topMargin: 84 }
        Row {
            y: -34
            spacing: 40
            Label { objectName: "Lacking"; visible: text; font { pixelSize: 30; bold: true } }
            Label { objectName: "PlayMoney"; text: "Đây là tiền chơi thử, không ai phải trả tiền thật"; color: Theme.softText }
        }
        ScrollList {
            objectName: "Coins"
            anchors.fill: parent
            cellWidth: width / 5; cellHeight: 360
            GoodsCard {}
        }
    }
}
