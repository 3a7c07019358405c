import QtQuick
import Look

Dialog {
    title: "Nạp Đầu"
    maskName: "BlackBg"; closeName: "BtnClose"
    panelWidth: 1000
    buttons: [
        PushButton { objectName: "Get"; text: "Nhận Quà"; style: "jade" },
        PushButton { objectName: "GoPay"; text: "Nạp Ngay" }
    ]
    Tabs {
        anchors.horizontalCenter: parent.horizontalCenter
        Tab { objectName: "Btn6" }
        Tab { objectName: "Btn68" }
        Tab { objectName: "Btn198" }
    }
    Message { objectName: "Desc"; color: Theme.goldText; font.bold: true }
    Message { objectName: "Desc2"; color: Theme.softText }
    AwardRow { objectName: "GoodsParent" }
}
