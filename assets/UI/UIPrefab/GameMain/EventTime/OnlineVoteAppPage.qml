import QtQuick
import Look

Dialog {
    title: "Đánh Giá Nhận Quà"
    maskName: "BlackBg"; closeName: "BtnClose"
    panelWidth: 900
    buttons: [
        PushButton { objectName: "VoteBtn"; width: 360; text: "Đánh Giá Ngay" },
        PushButton { objectName: "GetBtn"; width: 360; text: "Nhận Quà"; dot: true },
        Message { objectName: "HasGet"; text: "Đã nhận, cảm ơn bạn!"; color: Theme.good; font { pixelSize: 30; bold: true } }
    ]
    Stars { anchors.horizontalCenter: parent.horizontalCenter; value: 5; maximum: 5; scale: 1.6 }
    Message { text: "Cho chúng tôi biết bạn nghĩ gì về trò chơi,\nrồi quay lại nhận quà" }
    AwardRow { objectName: "GoodsParent" }
}
