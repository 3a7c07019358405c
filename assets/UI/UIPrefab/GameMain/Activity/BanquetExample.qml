import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    Column {
        anchors.centerIn: parent
        width: parent.width; spacing: 28
        TabScene { land: "orchard"; sprite: "Act_Banquet"; heroes: ["12021", "12031"] }
        Message { objectName: "Hours"; font.pixelSize: 30 }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 40
            CostRow { sprite: "Icon_Energy"; text: "+50" }
            CostRow { sprite: "Icon_Sycee"; text: "có lúc +50" }
        }
        Item {
            width: parent.width; height: 110
            PushButton { objectName: "BtnEat"; anchors.centerIn: parent; width: 340; text: "Dự Tiệc"; dot: true }
            Column {
                objectName: "Wait"
                anchors.centerIn: parent
                Label { anchors.horizontalCenter: parent.horizontalCenter; text: "Tiệc sau bắt đầu trong"; color: Theme.softText }
                Label { objectName: "TimeLeft"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.goldText; font { pixelSize: 54; bold: true } }
            }
        }
    }
}
