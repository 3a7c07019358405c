import QtQuick
import Look

Dialog {
    title: "Đánh Nhanh"
    maskName: "BtnBlack"
    buttons: [
        PushButton { objectName: "BtnCancel"; leadsOut: true; text: "Huỷ"; style: "quiet" },
        PushButton { objectName: "BtnConfirm"; text: "Ra Trận" }
    ]
    Message { text: "Đánh liền mấy trận với đối thủ này?"; color: Theme.softText }
    Stepper { objectName: "InputBuyCountBg"; anchors.horizontalCenter: parent.horizontalCenter }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 16
        Label { objectName: "LabelCostEnergy"; color: Theme.softText; anchors.verticalCenter: parent.verticalCenter }
        CostRow { objectName: "LabelPrice" }
    }
    Toggle { objectName: "ToggleAutoCost"; anchors.horizontalCenter: parent.horizontalCenter }
}
