import QtQuick
import Look

News {
    kind: "power"
    Template {
        objectName: "Change"
        Surface {
            surface: "pill"
            anchors.horizontalCenter: parent.horizontalCenter
            width: power.width + 120; height: 168
            Label { id: power; objectName: "Power"; anchors.horizontalCenter: parent.horizontalCenter; y: 16; color: Theme.goldText; font { pixelSize: 60; bold: true } }
            Label { objectName: "Difference"; anchors.horizontalCenter: parent.horizontalCenter; y: 92; font { pixelSize: 44; bold: true } }
        }
    }
}
