import QtQuick
import Look

Dialog {
    maskName: "MaskClose"
    title: "Mảnh Trận Pháp"
    buttons: [
        PushButton { objectName: "BtnClose"; text: "Để Sau"; style: "quiet" },
        PushButton { objectName: "BtnGo"; text: "Luyện Trận Pháp" }
    ]
    ResourceIcon { objectName: "Icon"; anchors.horizontalCenter: parent.horizontalCenter; width: 170; named: false }
    Message { objectName: "Words" }
}
