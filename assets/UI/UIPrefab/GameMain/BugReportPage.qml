import QtQuick
import Look

Dialog {
    title: "Góp Ý"
    closeName: "BlackBG"
    buttons: PushButton { objectName: "BtnConfirm"; text: "Gửi" }
    Message { text: "Bạn gặp lỗi hay có điều muốn nói với chúng tôi?" }
    TextField { objectName: "InputMessage"; width: parent.width; placeholder: "Nội dung" }
}
