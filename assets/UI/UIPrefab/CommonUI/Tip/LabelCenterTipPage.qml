import QtQuick
import Look

Page {
    z: 3
    modal: false
    Surface {
        objectName: "Root"
        surface: "pill"
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.verticalCenter; topMargin: 190 }  // below what has just been gained
        width: hint.width + 160; height: hint.height + 48
        Label {
            id: hint
            objectName: "HintText"
            anchors.centerIn: parent
            width: Math.min(implicitWidth, 1200)
            horizontalAlignment: Text.AlignHCenter
            font { pixelSize: 38; bold: true }
        }
    }
}
