import QtQuick
import Look

ListPage {
    title: "Giảm Giá"
    backName: "BtnReturn"
    scenery: "market"
    tabs: [
        Tab { objectName: "BtnDiscount"; text: "Hàng Giảm Giá" },
        Tab { objectName: "BtnRecharge"; text: "Khuyến Mãi Nạp" },
        Tab { objectName: "BtnOpenWelfare"; text: "Phúc Lợi Chung" }
    ]
    Patron { objectName: "ModelParent" }
    Message { objectName: "TimeLeft"; x: 290; width: parent.width - 290; color: Theme.good; font.pixelSize: 27 }
    Item {
        objectName: "TimeDiscountContent"
        anchors { fill: parent; leftMargin: 290; topMargin: 46 }
        ScrollList {
            objectName: "Items"
            anchors { fill: parent; bottomMargin: 70 }
            lines: 3
            cellWidth: width / 3; cellHeight: Math.max(330, height / 2)
            GoodsCard {}
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            spacing: 24
            Label { text: "Mua để mở khuyến mãi nạp"; color: Theme.softText; anchors.verticalCenter: parent.verticalCenter }
            ProgressBar { objectName: "SliderDiscount"; width: 600; height: 40; anchors.verticalCenter: parent.verticalCenter }
        }
    }
    Item {
        objectName: "RechargeContent"
        anchors { fill: parent; leftMargin: 290; topMargin: 46 }
        Column {
            objectName: "RechargeClose"
            anchors.centerIn: parent
            width: parent.width; spacing: 30
            Picture { anchors.horizontalCenter: parent.horizontalCenter; width: 170; sprite: "Icon_Lock" }
            Message { text: "Mua hàng giảm giá đủ 100 điểm để được tặng thêm KNB khi nạp"; color: Theme.softText }
            Message { objectName: "Missing"; color: Theme.goldText; font { pixelSize: 46; bold: true } }
            PushButton { objectName: "BtnGoto"; anchors.horizontalCenter: parent.horizontalCenter; text: "Đến Mua" }
        }
        Column {
            objectName: "RechargeOpen"
            anchors.centerIn: parent
            width: parent.width; spacing: 30
            Picture { anchors.horizontalCenter: parent.horizontalCenter; width: 170; sprite: "Icon_Sycee" }
            Message { objectName: "LabelLevel"; font.pixelSize: 40 }
            Message { objectName: "LabelReturnValue"; font.pixelSize: 40 }
            Message { objectName: "LabelTime"; color: Theme.good }
            Item {
                width: 300; height: 80; anchors.horizontalCenter: parent.horizontalCenter
                PushButton { objectName: "BtnGetRecharge"; width: parent.width; text: "Nhận" }
                PushButton { objectName: "BtnGoRecharge"; width: parent.width; text: "Đến Nạp" }
            }
        }
    }
    Item {
        objectName: "OpenWelfareContent"
        anchors { fill: parent; leftMargin: 290; topMargin: 46 }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 16
            Label { text: "Toàn máy chủ đã mua"; color: Theme.softText; anchors.verticalCenter: parent.verticalCenter }
            Title { objectName: "LabelHasGetCount" }
        }
        ScrollList {
            objectName: "OpenWelfareParent"
            anchors { fill: parent; topMargin: 60 }
            cellWidth: width; cellHeight: 138
            AwardEntry {}
        }
    }
}
