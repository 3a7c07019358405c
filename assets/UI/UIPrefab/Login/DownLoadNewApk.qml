import QtQuick
import Look

Dialog {
    title: "Phiên Bản Mới"
    buttons: PushButton { objectName: "BtnOpenUrl"; text: "Cập Nhật" }
    Message { text: "Trò chơi đã có phiên bản mới. Hãy cập nhật để tiếp tục chinh chiến!" }
}
