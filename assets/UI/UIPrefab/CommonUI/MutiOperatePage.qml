import QtQuick
import Look

Dialog {
    titleName: "LabelTitle"
    maskName: "BtnBlack"
    buttons: [
        PushButton { objectName: "BtnCancel"; text: "Huỷ"; style: "quiet" },
        PushButton { objectName: "BtnConfirm"; text: "Xác Nhận" }
    ]
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 28
        ResourceIcon { objectName: "SpriteIcon"; named: false; width: 130 }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            spacing: 6
            Title { objectName: "LabelName" }
            Label { objectName: "LabelHasCount"; color: Theme.softText }
        }
    }
    Message { objectName: "LabelHint"; visible: text !== "" }
    Stepper { objectName: "InputUseCount"; anchors.horizontalCenter: parent.horizontalCenter }
}
