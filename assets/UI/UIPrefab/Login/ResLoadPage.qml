import QtQuick
import Look

Page {
    Texture { objectName: "Tex_Bg"; anchors.fill: parent; sprite: "" }
    Logo { objectName: "TexBgKD" }
    Column {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 90 }
        spacing: 18
        Label { objectName: "TxtLoading"; width: 1200; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 30 }
        ProgressBar { objectName: "Slider"; width: 1200; glides: false }
    }
    Label { objectName: "Version"; anchors { right: parent.right; bottom: parent.bottom; margins: 24 } font.pixelSize: 27 }
}
