import QtQuick
import Look

Dialog {
    title: "Liên Hệ GM"
    closeName: "BlackBG"
    Message { objectName: "LabelContent" }
}
