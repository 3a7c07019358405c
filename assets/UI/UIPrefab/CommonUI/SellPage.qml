import QtQuick
import Look

Dialog {
    title: "Bán"
    maskName: "BtnBlack"
    buttons: [
        PushButton { objectName: "BtnCancelBuy"; text: "Huỷ"; style: "quiet" },
        PushButton { objectName: "BtnConfirmBuy"; text: "Bán" }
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
    Stepper { objectName: "InputBuyCount"; minimum: 0; anchors.horizontalCenter: parent.horizontalCenter }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 16
        Label { text: "Nhận được"; color: Theme.softText; anchors.verticalCenter: parent.verticalCenter }
        CostRow { objectName: "LabelPrice" }
    }
}
