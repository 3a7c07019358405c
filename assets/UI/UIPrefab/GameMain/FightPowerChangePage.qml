import QtQuick
import Look

// Floats by over everything else.
Page {
    z: 3
    modal: false
    Surface {
        objectName: "Change"
        surface: "pill"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 300; width: row.width + 160; height: 116
        Row {
            id: row
            anchors.centerIn: parent
            spacing: 26
            Label { objectName: "Power"; color: Theme.goldText; font { pixelSize: 64; bold: true } }
            Label { objectName: "Difference"; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 48; bold: true } }
        }
    }
}
