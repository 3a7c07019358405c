import QtQuick
import Look

Dialog {
    titleName: "LabelTitle"
    panelWidth: 1000
    buttons: [
        PushButton { objectName: "Btn2"; visible: text !== ""; style: "quiet" },
        PushButton { objectName: "Btn1"; visible: text !== "" }
    ]
    TextField { objectName: "LabelInput"; width: parent.width }
}
