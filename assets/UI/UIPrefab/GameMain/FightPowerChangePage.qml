import QtQuick
import Look

News {
    kind: "power"
    Template {
        objectName: "Change"
        Surface {
            surface: "pill"
            anchors.horizontalCenter: parent.horizontalCenter
            width: line.width + 50; height: 56
            Row {
                id: line
                anchors.centerIn: parent
                spacing: 16
                Label { anchors.verticalCenter: parent.verticalCenter; text: "⚔"; color: Theme.goldText; font { pixelSize: 36; bold: true } }
                Label { id: gain; objectName: "Difference"; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 34; bold: true } RunUp { label: gain } }
            }
        }
    }
}
