import QtQuick
import Look

ListPage {
    title: "Mọi Thứ"
    tabs: [Tab { objectName: "Tab1"; text: "Trang Bị"; checked: true }, Tab { objectName: "Tab2"; text: "Mảnh"; dot: true }]
    ScrollView {
        anchors.fill: parent
        Column {
            spacing: 20
            Row { spacing: 20
                PushButton { text: "Vàng" } PushButton { style: "jade"; text: "Ngọc" } PushButton { style: "quiet"; text: "Lặng" } PushButton { enabled: false; text: "Tắt" } }
            Row { spacing: 20; id: group; property Item current
                Toggle { text: "Nhớ mật khẩu"; checked: true } Toggle { text: "Nam"; group: group; checked: true } Toggle { text: "Nữ"; group: group } }
            Row { spacing: 20
                TextField { placeholder: "Tên nhân vật" } TextField { text: "Nguyễn Ế" } TextField { text: "matkhau"; password: true } }
            Row { spacing: 20
                Sprite { sprite: "10001" } Sprite { sprite: "10001"; grey: true } Sprite { sprite: "10011"; tint: "red" } Sprite { sprite: "10011"; fill: .5 } Sprite { sprite: "Icon_RMStar_4" } Sprite { sprite: "NoSuch"; width: 64 } }
            Repeater { model: 10; Rectangle { width: 400; height: 90; color: "#40ffffff" } }
        }
    }
}
