import QtQuick
import Look

Dialog {
    maskName: "MaskClose"
    buttons: [
        PushButton { objectName: "Btn2"; visible: text !== ""; style: "quiet" },
        PushButton { objectName: "Btn1"; visible: text !== "" }
    ]
    Message { objectName: "Content" }
    Toggle { objectName: "Toggle"; text: "Không hỏi lại"; anchors.horizontalCenter: parent.horizontalCenter }
}
