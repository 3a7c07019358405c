import QtQuick
// Something on sale, with its price on the button. It fills its cell.
Item {
    id: goods
    property alias verb: buy.text  // what the button says where nothing has a price
    property int lines: 1  // of what stands above the button
    width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
    component Price: CostRow {
        id: price
        property string before  // what it was
        Loader {
            anchors.verticalCenter: parent.verticalCenter
            active: price.before; visible: active
            sourceComponent: OldPrice { text: price.before }
        }
    }
    Card {
        anchors { fill: parent; margins: 8 }
        Strip { text: icon.name; quality: icon.quality }
        ResourceIcon {
            id: icon
            objectName: "Icon"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 58; width: Math.min(260, parent.height - 166 - goods.lines * 34); named: false
            opacity: soldOut.visible || lock.visible ? .4 : 1
        }
        Label {
            objectName: "Place"
            anchors { right: icon.left; rightMargin: 8; verticalCenter: icon.verticalCenter }
            width: 80; horizontalAlignment: Text.AlignRight
            color: Theme.good; font { pixelSize: 27; bold: true }
        }
        Label {
            objectName: "Limit"
            anchors { horizontalCenter: parent.horizontalCenter; top: icon.bottom; bottom: buy.top; margins: 4 }
            width: parent.width - 24; shrink: true; horizontalAlignment: Text.AlignHCenter
            color: lock.visible ? Theme.bad : Theme.softText; font.pixelSize: 27
        }
        PushButton {
            id: buy
            objectName: "BtnBuy"
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 16 }
            width: parent.width - 44
            Row {
                anchors { centerIn: parent; verticalCenterOffset: -3 }
                scale: Math.min(1, (buy.width - 24) / Math.max(1, width))
                spacing: 16
                Price { objectName: "Price1"; visible: false }
                Price { objectName: "Price2"; visible: false }
            }
        }
        Title { id: soldOut; objectName: "SoldOut"; anchors.centerIn: buy; visible: false; text: "Đã mua hết"; color: Theme.faintText; font.pixelSize: 28 }
        Picture { id: lock; objectName: "Lock"; anchors.centerIn: buy; visible: false; width: 56; sprite: "Icon_Lock" }
        Surface {
            surface: "gold"
            anchors { right: parent.right; top: parent.top; rightMargin: 10; topMargin: 56 }
            visible: discount.text !== ""
            width: 84; height: 44; rotation: 12
            Label { id: discount; objectName: "Discount"; anchors.centerIn: parent; font { pixelSize: 27; bold: true } }
        }
    }
}
