import QtQuick
import Look

Dialog {
    panelWidth: 1100
    maskName: "CloseMask"; closeName: "BtnClose"
    buttons: [
        PushButton { objectName: "LockBtn"; text: "Chưa Đạt"; enabled: false },
        PushButton { objectName: "GetBtn"; text: "Nhận" },
        Label { objectName: "GetTip"; height: 80; verticalAlignment: Text.AlignVCenter; text: "Đã nhận"; color: Theme.good; font.pixelSize: 32 }
    ]
    Message { objectName: "Content" }
    AwardRow { objectName: "CommonItemGrid" }
}
