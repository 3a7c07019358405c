import QtQuick
import Look

ListPage {
    title: "Đua Lực Chiến"
    backName: "BtnClose"
    scenery: "ring"
    Label { text: "Đua với người bắt đầu cùng ngày với bạn"; font.pixelSize: 28 }
    Label { objectName: "ActivityEndTime"; anchors.right: parent.right; color: Theme.good; font { pixelSize: 28; bold: true } }
    EventRank { objectName: "Ranking"; anchors.fill: parent; caption: "Lực chiến" }
}
