import QtQuick
import Look

Dialog {
    title: "Nâng Cấp Quân Đoàn"
    maskName: "MaskClose"
    closeName: "Bg"
    buttons: [ PushButton { objectName: "Suc"; width: 300; text: "Nâng Cấp" } ]
    StatSteps { objectName: "Steps"; width: parent.width }
}
