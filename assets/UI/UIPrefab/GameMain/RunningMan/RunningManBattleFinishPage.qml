import QtQuick
import Look

FinishPage {
    starred: false
    Lacquer {
        width: parent.width; height: 260
        Column {
            anchors.centerIn: parent
            spacing: 30
            Label { objectName: "WinDesc"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.softText; font.pixelSize: 32 }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 90
                CostRow { objectName: "WinMoneyLabel"; sprite: "Icon_Money" }
                CostRow { objectName: "WinPrestigeLabel"; sprite: "Icon_Prestige" }
            }
        }
    }
}
