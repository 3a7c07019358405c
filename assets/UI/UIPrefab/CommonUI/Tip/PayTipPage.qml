import QtQuick
import Look

Dialog {
    title: "Nhắc nhở"
    closeName: "BtnClose"
    buttons: PushButton { objectName: "BtnPay"; text: "Nạp Thêm" }
    Message { objectName: "Content" }
}
