import QtQuick
import Look

Dialog {
    title: "Thông Báo"
    buttons: [
        PushButton { objectName: "Btn1"; text: "Hủy"; style: "quiet" },
        PushButton { objectName: "Btn2"; text: "Xác Nhận" }
    ]
    Label {
        objectName: "Content"
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: 34
        text: "Dùng [f16f29]Rương Tướng Cam[-] để nhận một tướng?"
    }
    Label {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: Theme.softText
        text: "Mỗi lần mở chỉ chọn được một tướng."
    }
}
