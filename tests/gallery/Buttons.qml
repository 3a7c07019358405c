import QtQuick
import Look

ListPage {
    title: "Nút Bấm"
    tabs: [
        Tab { objectName: "Tab1"; text: "Đang mở"; checked: true },
        Tab { objectName: "Tab2"; text: "Có tin"; dot: true },
        Tab { objectName: "Tab3"; text: "Thường" }
    ]
    Column {
        spacing: 26
        Row {
            spacing: 24
            PushButton { text: "Xác Nhận" }
            PushButton { text: "Đến"; style: "jade" }
            PushButton { text: "Hủy"; style: "quiet" }
            PushButton { text: "Chưa đủ cấp"; enabled: false }
            PushButton { text: "Nhận"; dot: true }
            PushButton { text: "🔍"; width: 96; style: "quiet" }
        }
        Row {
            id: sex
            property Item current
            spacing: 24
            Toggle { text: "Nhớ mật khẩu"; checked: true }
            Toggle { text: "Âm thanh" }
            Toggle { text: "Nam"; group: sex; checked: true }
            Toggle { text: "Nữ"; group: sex }
            Toggle { text: "Bị khóa"; enabled: false }
        }
        Row {
            spacing: 24
            TextField { placeholder: "Tên nhân vật" }
            TextField { text: "Nguyễn Ế Ẩm" }
            TextField { text: "matkhau"; password: true }
        }
        Row {
            spacing: 40
            Stepper { value: 7; maximum: 99 }
            DropDown { options: "4 giờ\n8 giờ\n12 giờ" }
        }
        Row {
            spacing: 40
            Column {
                anchors.verticalCenter: parent.verticalCenter
                spacing: 12
                ProgressBar { value: .62; text: "3.100/5.000" }
                ProgressBar { value: .3; tone: Theme.bad; height: 18 }
            }
        }
        Row {
            spacing: 24
            IconButton { sprite: "Icon_Sycee"; text: "Nạp Đầu"; size: 90; dot: true }
            IconButton { sprite: "Icon_Energy"; text: "Đội Hình" }
            IconButton { sprite: "Icon_Money"; text: "Đã khóa"; grey: true }
        }
    }
}
