import QtQuick
import Look

Page {
    lasting: true
    Texture { objectName: "Tex_Bg1"; anchors.fill: parent; sprite: "gate" }
    Column {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 70 }
        spacing: 18
        ProgressBar {
            id: bar
            objectName: "Progress"
            width: 1400; glides: false
            Hero {  // runs ahead of it
                objectName: "Runner"
                x: 24 + (bar.width - 48) * bar.value; y: 2; scale: .8
            }
        }
        Label { objectName: "LabelLoading"; width: 1400; horizontalAlignment: Text.AlignHCenter; color: Theme.goldText; font.pixelSize: 30 }
        Label { objectName: "TextTips"; width: 1400; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 30 }
    }
}
