import QtQuick
import Look

FinishPage {
    Lacquer {
        width: parent.width; height: 350
        Column {
            anchors.centerIn: parent
            width: parent.width - 80
            spacing: 26
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 36
                Title { objectName: "LvLabel"; anchors.verticalCenter: parent.verticalCenter }
                ProgressBar { objectName: "LvSlider"; anchors.verticalCenter: parent.verticalCenter; width: 340; tone: "#5ab8f0" }
                Label { objectName: "ExpLabel"; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 32; bold: true } }
                CostRow { objectName: "MoneyLabel"; anchors.verticalCenter: parent.verticalCenter; sprite: "Icon_Money" }
            }
            Item { width: parent.width; height: 182; AwardRow { objectName: "Awards" } }
        }
    }
}
