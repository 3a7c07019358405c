import QtQuick
import Look

Dialog {
    title: "Gợi Ý Kết Bạn"
    panelWidth: 1560
    maskName: "MaskClose"; closeName: "BtnClose"
    buttons: [
        PushButton { objectName: "RefreshBtn"; width: 360; text: "Đổi Người Khác" },
        PushButton { objectName: "RefreshGrayBtn"; width: 360; enabled: false }
    ]
    Item {
        width: parent.width; height: 600
        ScrollList {
            objectName: "RecommendItemParent"
            anchors.fill: parent
            cellWidth: width / 2; cellHeight: 168
            PlayerEntry {
                side: PushButton { objectName: "ApplyBtn"; width: 150; text: "Mời"; style: "jade" }
            }
        }
        EmptyTip { objectName: "Nobody"; nobody: "Chưa có ai phù hợp" }
    }
}
