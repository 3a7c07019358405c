import QtQuick
import Look

Dialog {
    lasting: true
    z: 2
    buttons: [
        PushButton { objectName: "Btn2"; visible: text !== ""; style: "quiet" },
        PushButton { objectName: "Btn1" }
    ]
    Message { objectName: "Content" }
}
