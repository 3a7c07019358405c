import QtQuick
import Look

FieldPage {
    title: "Tháp Thí Luyện"
    backName: "Btn_Back"
    scenery: "heights"
    ways: IconButton { objectName: "SevenStar"; width: 190; sprite: "SevenStarPage"; text: "Thất Tinh Đăng" }
    deeds: [
        Label { objectName: "First"; anchors.verticalCenter: parent.verticalCenter; text: "Lượt đầu miễn phí"; color: Theme.good; font { pixelSize: 30; bold: true } },
        CostRow { objectName: "Consume"; anchors.verticalCenter: parent.verticalCenter; sprite: "1209" },
        PushButton { objectName: "Btn_jinru"; width: 360; text: "Vào Tháp" }
    ]
    Lacquer {
        id: story
        x: 40; width: 430; height: told.height + 72
        Column {
            id: told
            x: 34; y: 36; width: parent.width - 68
            spacing: 22
            Label { objectName: "ResTime"; width: parent.width; font.pixelSize: 28 }
            Label { width: parent.width; color: Theme.softText; font.pixelSize: 28; text: "Mỗi tầng một địch thủ mạnh hơn. Thua một trận là phải dừng lại." }
        }
    }
    ScrollList {  // the tower, from its top
        objectName: "ItemParent"
        anchors { left: story.right; leftMargin: 40; right: parent.right; rightMargin: 150; top: parent.top; topMargin: -60; bottom: parent.bottom }
        lines: 1; cellWidth: width; cellHeight: 206
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Surface {
                surface: "storey"
                anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; bottom: parent.bottom }
                width: Math.min(parent.width, 1240)
                Title { objectName: "Title"; x: 130; anchors { verticalCenter: parent.verticalCenter; verticalCenterOffset: 30 } font.pixelSize: 38 }
                AwardStrip { anchors { right: parent.right; rightMargin: 116; bottom: parent.bottom; bottomMargin: 18 } }
            }
        }
    }
}
