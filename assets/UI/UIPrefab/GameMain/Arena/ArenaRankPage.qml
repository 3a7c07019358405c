import QtQuick
import Look

ListPage {
    title: "Bảng Vàng Đấu Trường"
    backName: "BtnClose"
    scenery: "ring"
    component Prize: Card {
        property alias title: heading.text
        property alias rankName: rank.objectName
        property alias gridName: grid.objectName
        width: parent.width; height: (parent.height - parent.spacing) / 2
        Label { id: heading; anchors.horizontalCenter: parent.horizontalCenter; y: 22; color: Theme.softText }
        Title { id: rank; anchors.horizontalCenter: parent.horizontalCenter; y: 66; font.pixelSize: 52 }
        Item { y: 140; width: parent.width; height: 182; AwardRow { id: grid } }
    }
    ScrollList {
        objectName: "ArenaRankItemParent"
        anchors { fill: parent; rightMargin: 590 }
        company: ["14001"]
        cellWidth: width; cellHeight: 156
        PlayerEntry {
            rank: place.text
            side: [
                Item { width: 558; height: 140; scale: .72; AwardRow { objectName: "mAwardGrid"; y: -21 } },
                Title { id: place; objectName: "mRankLabel"; width: 90; anchors.verticalCenter: parent.verticalCenter; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 46 }
            ]
        }
    }
    Column {
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: 560; spacing: 16
        Prize {
            title: "Hạng của bạn"; rankName: "SelfRankLabel"; gridName: "SelfAwardGrid"
            Label { objectName: "AwardNullLabel"; anchors.centerIn: parent; color: Theme.softText }
        }
        Prize { title: "Mục tiêu tiếp theo"; rankName: "TargetRankLabel"; gridName: "TargetAwardGrid" }
    }
}
