import QtQuick
import Look

ListPage {
    title: "Tháp Thí Luyện"
    backName: "Btn_Back"
    scenery: "heights"
    Column {
        width: 420; height: parent.height
        spacing: 26
        Picture { anchors.horizontalCenter: parent.horizontalCenter; sprite: "TrialTowerPage"; width: 260 }
        Label { objectName: "ResTime"; width: parent.width; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 28 }
        Label { width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 28; text: "Mỗi tầng một địch thủ mạnh hơn. Thua một trận là phải dừng lại." }
        PushButton { objectName: "Btn_jinru"; anchors.horizontalCenter: parent.horizontalCenter; width: 340; text: "Vào Tháp" }
        Label { objectName: "First"; anchors.horizontalCenter: parent.horizontalCenter; text: "Lượt đầu miễn phí"; color: Theme.good; font { pixelSize: 28; bold: true } }
        CostRow { objectName: "Consume"; anchors.horizontalCenter: parent.horizontalCenter; sprite: "1209" }
        PushButton { objectName: "SevenStar"; anchors.horizontalCenter: parent.horizontalCenter; width: 340; text: "Thất Tinh Đăng"; style: "jade" }
    }
    ScrollList {
        objectName: "ItemParent"
        anchors { fill: parent; leftMargin: 470 }
        lines: 1; cellWidth: width; cellHeight: 138
        AwardLine {}
    }
}
