import QtQuick
import Look

News {
    kind: "power"
    Template {
        objectName: "Change"
        Surface {
            surface: "pill"
            anchors.horizontalCenter: parent.horizontalCenter
            width: line.width + 50; height: 62
            Row {
                id: line
                anchors.centerIn: parent
                spacing: 16
                Label { objectName: "Power"; anchors.verticalCenter: parent.verticalCenter; color: Theme.goldText; font { pixelSize: 38; bold: true } }
                Label { objectName: "Difference"; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 30; bold: true } }
            }
        }
    }
}
