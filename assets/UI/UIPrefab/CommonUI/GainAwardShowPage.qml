import QtQuick
import Look

Dialog {
    lasting: true
    panelWidth: 1300
    maskName: "MaskClose"
    buttons: PushButton { objectName: "BtnClose"; text: "Xác Nhận" }
    Headline { objectName: "TexTitle"; anchors.horizontalCenter: parent.horizontalCenter; height: 100; text: "Chúc Mừng Nhận Được" }
    AwardGrid { objectName: "CommonItemGrid" }
}
