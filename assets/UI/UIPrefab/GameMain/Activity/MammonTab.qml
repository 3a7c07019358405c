import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Column {
        anchors.centerIn: parent
        width: parent.width; spacing: 14
        TabScene {
            land: "ginkgo"; sprite: "Act_Mammon"; heroes: ["13021", "14021"]; height: 390
            Label { objectName: "OverTime"; anchors.horizontalCenter: parent.horizontalCenter; y: 22; font { pixelSize: 28; bold: true } }
        }
        AwardRow { objectName: "Awards" }
        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 400; height: 90
            PushButton { objectName: "GetGoodsBtn"; width: parent.width; text: "Nhận Quà Hôm Nay"; dot: true }
            Message { objectName: "GetGood"; anchors.centerIn: parent; text: "Đã nhận, mai lại đến nhé!"; color: Theme.good; font { pixelSize: 30; bold: true } }
        }
    }
}
