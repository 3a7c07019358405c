import QtQuick
// What a victory has brought: experience, silver, the "Awards", and what else is to be said of them. It stands in a
// `FinishPage`.
Lacquer {
    default property alias lines: lines.data
    width: parent.width; height: lines.height + 70
    Column {
        id: lines
        anchors.centerIn: parent
        width: parent.width - 80
        spacing: 26
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 36
            Title { objectName: "LvLabel"; anchors.verticalCenter: parent.verticalCenter }
            ProgressBar { objectName: "LvSlider"; anchors.verticalCenter: parent.verticalCenter; width: 340; tone: "#5ab8f0" }
            Label { id: exp; objectName: "ExpLabel"; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 32; bold: true } RunUp { label: exp } }
            CostRow { id: money; objectName: "MoneyLabel"; anchors.verticalCenter: parent.verticalCenter; sprite: "Icon_Money"; RunUp { label: money.label } }
        }
        Item { visible: awards.count > 0; width: parent.width; height: 182; AwardRow { id: awards; objectName: "Awards" } }
    }
}
