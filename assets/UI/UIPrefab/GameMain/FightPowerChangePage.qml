import QtQuick
import Look

News {
    kind: "power"
    Template {
        objectName: "Change"
        Surface {
            surface: "pill"
            anchors.horizontalCenter: parent.horizontalCenter
            width: power.width + 60; height: 110
            Label { id: power; objectName: "Power"; anchors.horizontalCenter: parent.horizontalCenter; y: 6; color: Theme.goldText; font { pixelSize: 42; bold: true } }
            Label { objectName: "Difference"; anchors.horizontalCenter: parent.horizontalCenter; y: 58; font { pixelSize: 32; bold: true } }
        }
    }
}
