import QtQuick
import Look

Dialog {
    title: "Đăng Nhập"
    closeName: "BtnBlack"
    buttons: [
        PushButton { objectName: "BtnRegister"; text: "Đăng Ký"; style: "quiet"; width: 280 },
        PushButton { objectName: "BtnLogin"; text: "Vào Game"; width: 280 }
    ]
    TextField { objectName: "InUserName"; width: parent.width; placeholder: "Tài khoản" }
    TextField { objectName: "InPsw"; width: parent.width; placeholder: "Mật khẩu"; password: true }
}
