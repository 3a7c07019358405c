import QtQuick
import Look

FinishPage {
    starred: false
    above: Fighters {
        Label { id: exp; objectName: "ExpLabel"; anchors.horizontalCenter: parent.horizontalCenter; font.bold: true; RunUp { label: exp } }
        CostRow { id: money; objectName: "MoneyLabel"; anchors.horizontalCenter: parent.horizontalCenter; sprite: "Icon_Money"; RunUp { label: money.label } }
        CostRow { id: fame; objectName: "PrestigeLabel"; anchors.horizontalCenter: parent.horizontalCenter; sprite: "Icon_Fame"; RunUp { label: fame.label } }
    }
    Surface {
        objectName: "RankTable"
        surface: "title"
        anchors.horizontalCenter: parent.horizontalCenter
        width: 760; height: 130
        Row {
            anchors.centerIn: parent
            spacing: 40
            Label { objectName: "RankOld"; anchors.verticalCenter: parent.verticalCenter; color: Theme.softText; font.pixelSize: 44 }
            Label { anchors.verticalCenter: parent.verticalCenter; text: "➜"; font.pixelSize: 44 }
            Title { objectName: "RankCur"; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 60 }
            Label { objectName: "UpTip"; anchors.verticalCenter: parent.verticalCenter; text: "▲"; color: Theme.good; font.pixelSize: 44 }
        }
    }
}
