import QtQuick
import Look

Page {
    Texture { anchors.fill: parent }
    Lacquer {
        x: 24; y: 20; width: 480; height: 164
        ResourceIcon { x: 22; y: 22; width: 120; quality: 5; sprite: "10001" }
        Column {
            x: 164; y: 18
            Label { text: "Triệu Minh"; color: Theme.quality[5]; font { pixelSize: 32; bold: true } }
            Label { text: "Cấp 42  [ffd15c]VIP 6[-]" }
            Label { text: "⚔ 1.284.500"; color: Theme.goldText; font.bold: true }
        }
    }
    ProgressBar { x: 36; y: 190; width: 456; height: 22; value: .62 }
    Row {
        anchors { right: parent.right; rightMargin: 36 } y: 24; spacing: 20
        MoneyPill { sprite: "Icon_Energy"; text: "96/120" }
        MoneyPill { sprite: "Icon_Money"; text: "3,2 tỷ" }
        MoneyPill { sprite: "Icon_Sycee"; text: "12.480" }
    }
    Row {
        anchors { right: parent.right; rightMargin: 28 } y: 100; spacing: 6
        Repeater {
            model: [["Icon_Sycee", "Nạp Đầu"], ["Icon_Fame", "Hoạt Động"], ["Icon_Energy", "Bảy Ngày"], ["Icon_Prestige", "Xếp Hạng"], ["Icon_KP", "Nhiệm Vụ"], ["Icon_GodSoul", "Quà"]]
            IconButton { required property var modelData; required property int index; size: 90; width: 128; sprite: modelData[0]; text: modelData[1]; dot: index % 3 === 1 }
        }
    }
    Repeater {
        model: [["11031", "Hứa Chử", 4, -530, 650, 1.25], ["12001", "Triệu Vân", 4, 530, 650, 1.25], ["12011", "Gia Cát", 5, -280, 725, 1.5], ["13031", "Tiểu Kiều", 5, 280, 725, 1.5], ["12031", "Quan Vũ", 6, 0, 800, 1.9]]
        Hero { required property var modelData; model: modelData[0]; name: modelData[1]; quality: modelData[2]; flip: x > parent.width / 2; x: parent.width / 2 + modelData[3]; y: parent.height - 1080 + modelData[4]; scale: modelData[5] }
    }
    Surface { surface: "band"; anchors { left: parent.left; right: parent.right; bottom: parent.bottom } height: 120 }
    Row {
        anchors { left: parent.left; leftMargin: 40; bottom: parent.bottom; bottomMargin: 14 } spacing: 30
        Repeater {
            model: [["Icon_GeneralSoul", "Tướng"], ["Icon_Fight", "Đội Hình"], ["title_pilsy", "Túi Đồ"], ["30010", "Bang Hội"], ["Icon_FormFragment", "Phân Giải"], ["Icon_NorAd", "Cửa Hàng"], ["Icon_CrusadeToken", "Thử Thách"]]
            IconButton { required property var modelData; width: 160; sprite: modelData[0]; text: modelData[1] }
        }
    }
    FightButton { anchors { right: parent.right; rightMargin: 40; bottom: parent.bottom; bottomMargin: 34 } width: 380; height: 120; text: "Ải Chính" }
}
