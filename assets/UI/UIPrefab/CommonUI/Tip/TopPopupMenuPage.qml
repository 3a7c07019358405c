import QtQuick
import Look

Dialog {
    z: 2
    buttons: PushButton { objectName: "Btn1" }
    Message { objectName: "Content" }
}
