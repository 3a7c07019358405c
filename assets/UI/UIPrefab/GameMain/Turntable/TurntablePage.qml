import QtQuick
import Look

WheelPage {
    title: "Vòng Quay May Mắn"
    backName: "BtnClose"
    sectors: 10
    sector: ResourceIcon { objectName: "Item" + number; named: false; width: 124 }
    Row {
        id: jackpot
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 20
        Label { anchors.verticalCenter: parent.verticalCenter; text: "Quỹ thưởng"; color: Theme.softText; font.pixelSize: 32 }
        Title { objectName: "CurSyceeText"; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 58 }
        PushButton { objectName: "RechangeBtn"; anchors.verticalCenter: parent.verticalCenter; width: 180; text: "Nạp"; style: "quiet" }
    }
    Message { id: time; objectName: "AwardEndTime"; anchors { top: jackpot.bottom; topMargin: 8 } color: Theme.good; font.pixelSize: 27 }
    Row {
        id: draws
        anchors { top: time.bottom; topMargin: 18; horizontalCenter: parent.horizontalCenter }
        spacing: 24
        PushButton { objectName: "BtnBuyOne"; width: 390; style: "jade" }
        PushButton { objectName: "BtnBuyTen"; width: 390 }
    }
    Tabs {
        id: tabs
        anchors { top: draws.bottom; topMargin: 24 }
        Tab { objectName: "TabRecord"; text: "Trúng Thưởng" }
        Tab { objectName: "btnOpenAwardBox"; text: "Rương Tuần" }
    }
    Surface {
        surface: "well"
        anchors { left: parent.left; right: parent.right; top: tabs.bottom; bottom: parent.bottom }
        Item {
            objectName: "RecordPanel"
            anchors { fill: parent; margins: 16 }
            ScrollList {
                objectName: "RecordParent"
                anchors.fill: parent
                cellWidth: width; cellHeight: 54
                Item { Label { objectName: "RecordItem"; width: parent ? parent.parent.cellWidth : 0; height: 48; shrink: true; font.pixelSize: 27 } }
            }
            Host { objectName: "NoRecord"; model: "14161"; nobody: "Chưa ai trúng giải lớn. Mời tướng quân mở hàng!" }
        }
        Item {
            objectName: "RebatePage"
            anchors { fill: parent; margins: 10 }
            Label { objectName: "AwardWeekName"; x: 14; height: 76; verticalAlignment: Text.AlignVCenter; color: Theme.softText }
            PushButton { objectName: "OneKeyGet"; anchors.right: parent.right; width: 250; height: 76; text: "Nhận Tất Cả"; style: "jade" }
            ScrollList {
                objectName: "RebateParent"
                anchors { fill: parent; topMargin: 82 }
                cellWidth: width; cellHeight: 132
                AwardEntry {}
            }
        }
    }
}
