import QtQuick
import Look

FinishPage {
    starred: false
    Lacquer {
        width: parent.width; height: 260
        Column {
            anchors.centerIn: parent
            width: parent.width - 80
            spacing: 30
            Label { objectName: "WinDesc"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 32 }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 90
                CostRow { id: money; objectName: "WinMoneyLabel"; sprite: "Icon_Money"; RunUp { label: money.label } }
                CostRow { id: prestige; objectName: "WinPrestigeLabel"; sprite: "Icon_Prestige"; RunUp { label: prestige.label } }
            }
        }
    }
}
