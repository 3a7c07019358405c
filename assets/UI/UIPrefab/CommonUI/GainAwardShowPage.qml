import QtQuick
import Look

Dialog {
    panelWidth: 1300
    maskName: "MaskClose"
    buttons: PushButton { objectName: "BtnClose"; text: "Xác Nhận" }
    Label {
        objectName: "TexTitle"
        anchors.horizontalCenter: parent.horizontalCenter
        text: "Chúc Mừng Nhận Được"
        color: Theme.goldText; style: Text.Outline; styleColor: "#5a1a10"
        font { pixelSize: 54; bold: true }
    }
    AwardGrid { objectName: "CommonItemGrid" }
}
