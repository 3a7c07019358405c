import QtQuick
import Engine
import Look

Dialog {
    lasting: true
    maskName: "MaskClose"
    title: "Tàn Quyển Bát Trận"
    buttons: [
        PushButton { objectName: "BtnClose"; leadsOut: true; text: "Để Sau"; style: "quiet" },
        PushButton { objectName: "BtnGo"; text: "Bát Trận Đồ"; LanguageSetting on text { textId: 1988 } }
    ]
    ResourceIcon { objectName: "Icon"; anchors.horizontalCenter: parent.horizontalCenter; width: 170; named: false }
    Message { objectName: "Words" }
}
