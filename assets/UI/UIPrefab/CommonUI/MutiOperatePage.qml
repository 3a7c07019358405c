import QtQuick
import Look

Dialog {
    titleName: "LabelTitle"
    maskName: "BtnBlack"
    buttons: [
        PushButton { objectName: "BtnCancel"; leadsOut: true; text: "Huỷ"; style: "quiet" },
        PushButton { objectName: "BtnConfirm"; text: "Xác Nhận" }
    ]
    Thing {
        anchors.horizontalCenter: parent.horizontalCenter
        Label { objectName: "LabelHasCount"; color: Theme.softText }
    }
    Message { objectName: "LabelHint"; visible: text !== "" }
    Stepper { objectName: "InputUseCount"; anchors.horizontalCenter: parent.horizontalCenter }
}
