import QtQuick
import Look

ListPage {
    title: "Đua Lực Chiến"
    backName: "BtnClose"
    scenery: "ring"
    Label { objectName: "ActivityEndTime"; anchors.right: parent.right; color: Theme.good; font { pixelSize: 28; bold: true } }
    EventRank { objectName: "Ranking"; anchors.fill: parent; caption: "Lực chiến" }
}
