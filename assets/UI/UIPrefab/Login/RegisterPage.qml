import QtQuick
import Look

Dialog {
    title: "Đăng Ký"
    closeName: "BtnBlack"
    buttons: PushButton { objectName: "BtnRegister"; text: "Đăng Ký"; width: 280 }
    TextField { objectName: "InputUserName"; width: parent.width; placeholder: "Tài khoản" }
    TextField { objectName: "InputPsw"; width: parent.width; placeholder: "Mật khẩu"; password: true }
    TextField { objectName: "InputPswConfirm"; width: parent.width; placeholder: "Nhập lại mật khẩu"; password: true }
    Message { objectName: "LabelHint"; height: 40; color: Theme.bad; font.pixelSize: 27 }
}
