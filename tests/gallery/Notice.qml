import QtQuick
import Look

Dialog {
    title: "Thông Báo"
    buttons: [
        PushButton { objectName: "Btn1"; text: "Hủy"; style: "quiet" },
        PushButton { objectName: "Btn2"; text: "Xác Nhận" }
    ]
    Message { objectName: "Content"; text: "Dùng [f16f29]Rương Tướng Cam[-] để nhận một tướng?" }
    Message { text: "Mỗi lần mở chỉ chọn được một tướng."; color: Theme.softText; font.pixelSize: 27 }
}
