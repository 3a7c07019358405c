import QtQuick
import Look

WheelPage {
    title: "Thất Tinh Đăng"
    backName: "MaskBg"
    hub: "Icon_qxmd"
    sector: ResourceIcon {
        objectName: "Item" + number
        named: false; width: 134
        Surface { objectName: "lock"; surface: "well"; anchors.fill: parent; visible: false; Picture { anchors.centerIn: parent; width: 66; sprite: "Icon_Lock" } }
    }
    Column {
        id: state
        width: parent.width; spacing: 8
        Message { objectName: "ActResTime"; color: Theme.good; font.pixelSize: 27 }
        Message { objectName: "ConverResTime"; font.pixelSize: 27 }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter; spacing: 14
            Label { text: "Phúc vận"; color: Theme.softText }
            Label { objectName: "WisNum"; font.bold: true }
        }
    }
    Row {
        id: draws
        anchors { top: state.bottom; topMargin: 14; horizontalCenter: parent.horizontalCenter }
        spacing: 40
        Row {
            spacing: 14
            ResourceIcon { objectName: "LotteryPrice"; named: false; width: 100 }
            PushButton { objectName: "Lottery"; anchors.verticalCenter: parent.verticalCenter; text: "Thắp Đèn" }
        }
        Row {
            spacing: 14
            ResourceIcon { objectName: "TSGLPrice"; named: false; width: 100 }
            PushButton { objectName: "TSGL"; anchors.verticalCenter: parent.verticalCenter; text: "Cầu Phúc"; style: "jade" }
        }
    }
    Tabs {
        id: tabs
        anchors { top: draws.bottom; topMargin: 18 }
        Tab { objectName: "CJJL"; text: "Trúng Thưởng" }
        Tab { objectName: "GWKJL"; text: "Thẻ Của Bạn" }
    }
    PushButton { objectName: "btnHelp"; anchors { right: parent.right; verticalCenter: tabs.verticalCenter } width: 76; height: 76; text: "?"; style: "quiet" }
    Surface {
        surface: "well"
        anchors { left: parent.left; right: parent.right; top: tabs.bottom; bottom: parent.bottom }
        Item {
            objectName: "AwardList"
            anchors { fill: parent; margins: 16 }
            ScrollList {
                objectName: "LabelParent"
                anchors.fill: parent
                cellWidth: width; cellHeight: 54
                Item { Label { objectName: "Label"; width: parent ? parent.parent.cellWidth : 0; height: 48; shrink: true; font.pixelSize: 27 } }
            }
            EmptyTip { objectName: "NoRecord"; nobody: "Chưa có ai trúng giải lớn" }
        }
        Item {
            objectName: "ShopCardList"
            anchors { fill: parent; margins: 10 }
            ScrollList {
                objectName: "ItemParent"
                anchors.fill: parent
                cellWidth: width; cellHeight: 116
                Item {
                    Card {
                        width: parent ? parent.parent.cellWidth : 0; height: 108
                        Picture { objectName: "Card"; x: 20; width: 70; anchors.verticalCenter: parent.verticalCenter; sprite: "307" }
                        Column {
                            x: 110; anchors.verticalCenter: parent.verticalCenter
                            Label { objectName: "Key"; color: Theme.goldText; font { pixelSize: 30; bold: true } }
                            Label { objectName: "Time"; color: Theme.softText; font.pixelSize: 27 }
                        }
                        Item {
                            anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
                            width: 180; height: 76
                            PushButton { objectName: "Show"; width: parent.width; height: 76; text: "Xem Mã"; style: "jade" }
                            PushButton { objectName: "Hide"; width: parent.width; height: 76; text: "Ẩn Mã"; style: "quiet" }
                        }
                    }
                }
            }
            EmptyTip { objectName: "NoCard"; nobody: "Chưa có thẻ nào. Cầu phúc rồi thắp đèn để trúng thẻ!" }
        }
    }
}
