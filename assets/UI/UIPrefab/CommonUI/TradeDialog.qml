import QtQuick
import Look

// Asks how many of a thing change hands, and says what they come to.
Dialog {
    property alias verb: confirm.text
    property alias totalText: total.text
    property alias minimum: count.minimum
    property alias hintName: hint.objectName
    maskName: "BtnBlack"
    buttons: [
        PushButton { objectName: "BtnCancelBuy"; leadsOut: true; text: "Huỷ"; style: "quiet" },
        PushButton { id: confirm; objectName: "BtnConfirmBuy" }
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
            Label { id: hint; visible: text !== ""; color: Theme.good }
        }
    }
    Stepper { id: count; objectName: "InputBuyCount"; anchors.horizontalCenter: parent.horizontalCenter }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 16
        Label { id: total; color: Theme.softText; anchors.verticalCenter: parent.verticalCenter }
        CostRow { objectName: "LabelPrice" }
        CostRow { objectName: "Besides"; visible: false }
    }
}
