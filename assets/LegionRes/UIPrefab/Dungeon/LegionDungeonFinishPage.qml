import QtQuick
import Look

FinishPage {
    starred: false
    Lacquer {
        width: parent.width; height: 320
        Column {
            anchors.centerIn: parent
            width: parent.width
            spacing: 22
            Message { objectName: "DamageLabel" }
            Message { objectName: "ContributionLabel" }
            Message { objectName: "LegionExpLabel" }
        }
    }
}
