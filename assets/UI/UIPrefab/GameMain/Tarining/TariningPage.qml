import QtQuick
import Look

ListPage {
    id: page
    title: "Thao Trường"
    scenery: "yard"
    CellGrid {
        id: places
        objectName: "Places"
        anchors { left: parent.left; top: parent.top }
        lines: 5; cellWidth: (parent.width - 470) / 5; cellHeight: parent.height / 4
        Item {
            width: parent.cellWidth; height: parent.cellHeight
            Well { id: plate; objectName: "Plate"; anchors { fill: parent; margins: 6 } }
            Hero { visible: icon.visible && !plate.checked; x: 62; y: parent.height - 58; scale: .5; model: parent.width > 0 ? 21011 + Math.round(parent.x / parent.width + parent.y / parent.height) % 8 * 10 : "" }
            Label { visible: !icon.visible; anchors.centerIn: parent; text: "+"; color: Theme.goldText; font { pixelSize: 80; bold: true } }
            ResourceIcon { id: icon; objectName: "Icon"; anchors { horizontalCenter: parent.horizontalCenter; horizontalCenterOffset: plate.checked ? 0 : 46; top: parent.top; topMargin: 20 } width: Math.min(104, parent.height - 90); named: false }
            Label { objectName: "Clock"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 18 } font { pixelSize: 27; bold: true } }
        }
    }
    Column {
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: 440; spacing: 22
        Label { width: parent.width; color: Theme.softText; text: "Luyện binh mang về Binh Thư, để học Trận Pháp cho tướng." }
        PushButton { objectName: "BtnPickupAll"; width: parent.width; text: "Nhận Tất Cả" }
        Item {
            width: parent.width; height: 130
            PushButton { objectName: "BtnTrain"; width: parent.width; text: "Luyện 1 Lần"; style: "jade" }
            CostRow { objectName: "TrainCost"; anchors.horizontalCenter: parent.horizontalCenter; y: 84; sprite: "Icon_Money" }
        }
        Item {
            width: parent.width; height: 130
            PushButton { objectName: "BtnTrainAll"; width: parent.width; text: "Luyện Tất Cả"; style: "jade" }
            CostRow { objectName: "TrainAllCost"; anchors.horizontalCenter: parent.horizontalCenter; y: 84; sprite: "Icon_Money" }
        }
        Item {
            width: parent.width; height: 130
            PushButton { objectName: "BtnTrainNow"; width: parent.width; text: "Luyện Nhanh 1 Lần"; style: "jade" }
            CostRow { objectName: "TrainNowCost"; anchors.horizontalCenter: parent.horizontalCenter; y: 84; sprite: "Icon_Sycee" }
        }
        PushButton { objectName: "BtnTactical"; width: parent.width; text: "Trận Pháp"; style: "quiet" }
    }
}
