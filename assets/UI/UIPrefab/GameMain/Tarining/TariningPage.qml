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
            Well { objectName: "Plate"; anchors { fill: parent; margins: 6 } }
            ResourceIcon { objectName: "Icon"; anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 20 } width: Math.min(104, parent.height - 90); named: false }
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
