import QtQuick
import Look

ListPage {
    title: "Vật Phẩm"
    Column {
        spacing: 30
        Row {
            spacing: 34
            Repeater {
                model: [["Icon_Money", "Bạc"], ["Icon_Energy", "Thể Lực"], ["Icon_Vigor", "Tinh Lực"], ["10001", "Triệu Minh"],
                        ["Icon_Sycee", "Rương Tướng Cam"], ["Icon_GodSoul", "Thần Hồn"], ["Icon_Fame", "Ngọc Rồng"]]
                ResourceIcon {
                    required property var modelData
                    required property int index
                    sprite: modelData[0]; name: modelData[1]; quality: index + 1; count: "x" + 12 * index; dot: index === 2
                }
            }
            ResourceIcon { sprite: "Icon_Fame"; name: "Chưa có"; grey: true }
            ResourceIcon { sprite: "Icon_New_Thing"; name: "Thiếu hình"; quality: 3 }
        }
        Item { width: 1; height: 30 }
        Row {
            spacing: 30
            MoneyPill { sprite: "Icon_Sycee"; text: "12.480" }
            MoneyPill { sprite: "Icon_Money"; text: "1.234.567.890" }
            CostRow { sprite: "Icon_Money"; text: "5.000" }
            CostRow { sprite: "Icon_Energy"; text: "3/10"; color: Theme.bad }
            Stars { value: 3 }
        }
        Row {
            spacing: 30
            Picture { sprite: "10001" }
            Picture { sprite: "10001"; grey: true }
            Picture { sprite: "10001"; tint: "#ff9080" }
            Picture { sprite: "10001"; fill: .5 }
            Picture { sprite: "Icon_Purple" }
            Picture { sprite: "Nobody" }
            Waiting { text: "Đang tải..." }
            Column {
                StatRow { text: "Công"; value: "12.840 [7ed957]+320[-]" }
                StatRow { text: "Phòng thủ phép"; value: "8.112" }
            }
        }
        Row {
            spacing: 30
            Bubble { text: "Chủ công, quân địch đã tới chân thành!"; widest: 420 }
            Bubble { text: "Mở cổng."; mine: true }
            Label { width: 300; text: "Chữ [f16f29]có màu[-] tự xuống dòng theo bề rộng." }
            Label { width: 200; shrink: true; text: "Chữ dài quá thì nhỏ lại" }
            Title { text: "Đề Mục" }
        }
        CellGrid { objectName: "Grid"; cellWidth: 90; Item { ResourceIcon { objectName: "Icon"; width: 80 } } }
    }
}
