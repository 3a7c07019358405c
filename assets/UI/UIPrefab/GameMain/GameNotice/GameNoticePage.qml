import QtQuick
import Look

Dialog {
    panelWidth: 1100
    maskName: "BtnBlack"; closeName: "BtnClose"
    buttons: [
        PushButton { objectName: "BtnSuc"; leadsOut: true },
        PushButton { objectName: "BtnExit"; text: "Thoát Game" }
    ]
    ScrollView {
        objectName: "ScrollView"
        width: parent.width; height: Math.min(420, contentHeight)
        Message { objectName: "LabelContent" }
    }
}
