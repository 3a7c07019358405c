import QtQuick
import Look

Dialog {
    title: "Kỹ Năng Quân Đoàn"
    maskName: "BlackBG"
    closeName: "BtnClose"
    Thing {
        anchors.horizontalCenter: parent.horizontalCenter
        Label { objectName: "LabelLevel"; font.pixelSize: 28 }
    }
    Message { objectName: "LabelContent" }
}
