import QtQuick
import Look

Dialog {
    id: page
    lasting: true
    maskName: "MaskClose"
    glad: true
    title: "Thắng Lần Đầu"
    panelWidth: 1040
    buttons: [PushButton { objectName: "BtnClose"; leadsOut: true; text: "Nhận" }]
    Label {
        objectName: "Name"
        anchors.horizontalCenter: parent.horizontalCenter
        color: Theme.goldText
        font { pixelSize: 54; bold: true }
        NumberAnimation on scale { running: visible; from: 1.6; to: 1; duration: 260; easing.type: Easing.OutBack }
    }
    Item {
        width: parent.width; height: 182
        Item { objectName: "Shine"; x: parent.width / 2; y: 60 }
        AwardRow { objectName: "Awards" }
    }
    Message { objectName: "Words"; color: Theme.softText }
}
