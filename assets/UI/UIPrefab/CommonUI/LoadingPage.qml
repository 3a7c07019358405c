import QtQuick
import Look

Page {
    Texture { objectName: "Tex_Bg1"; anchors.fill: parent }
    Column {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 70 }
        spacing: 18
        Label { objectName: "TextTips"; width: 1400; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 30 }
        ProgressBar { objectName: "Progress"; width: 1400 }
        Label { objectName: "LabelLoading"; width: 1400; horizontalAlignment: Text.AlignHCenter }
    }
}
