import QtQuick
import Look

Dialog {
    title: "Liên Hệ GM"
    closeName: "BlackBG"
    ScrollView {
        width: parent.width; height: Math.min(contentHeight, 640)
        Message { objectName: "LabelContent" }
    }
}
