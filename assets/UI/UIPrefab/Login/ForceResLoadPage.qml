import QtQuick
import Look

Page {
    Texture { objectName: "Tex_Bg"; anchors.fill: parent; sprite: "gate" }
    Column {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 90 }
        spacing: 18
        Label { objectName: "TxtLoading"; width: 1200; horizontalAlignment: Text.AlignHCenter; text: "Đang tải tài nguyên"; font.pixelSize: 30 }
        ProgressBar { objectName: "Slider"; width: 1200 }
    }
}
