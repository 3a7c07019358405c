import QtQuick
import Look

CrossBattle {
    title: "Thí Luyện Liên Server"
    asideWidth: 470
    Column {
        width: parent.width
        spacing: 8
        Title { text: "Bảng Điểm" }
        ScrollList {
            objectName: "RankIntegralGrid"
            width: parent.width; height: parent.parent.height * .44
            cellWidth: width; cellHeight: 50
            Item {
                width: parent ? parent.cellWidth : 0; height: 50
                Title { objectName: "Name"; width: 56; height: 36; verticalAlignment: Text.AlignVCenter; font.pixelSize: 28 }
                Label { objectName: "NameRole"; x: 60; width: 300; height: 36; shrink: true }
                Label { objectName: "Point"; anchors.right: parent.right; font.bold: true }
            }
        }
        Row {
            spacing: 30
            Label { objectName: "RankText"; color: Theme.goldText; font.bold: true }
            Label { objectName: "IntegralText"; color: Theme.goldText; font.bold: true }
        }
        Row {
            spacing: 16
            PushButton { objectName: "RankAward"; width: 226; text: "Thưởng"; style: "jade" }
            PushButton { objectName: "TaskAward"; width: 226; text: "Nhiệm Vụ"; style: "jade" }
        }
        Title { text: "Trận Gần Đây" }
        Item {
            width: parent.width; height: parent.parent.height - y
            ScrollList {
                objectName: "RecordParent"
                anchors.fill: parent
                cellWidth: width; cellHeight: 100
                Label { width: parent ? parent.cellWidth : 0; height: 100; font.pixelSize: 27 }
            }
            Message { objectName: "NoRecord"; text: "Chưa có trận nào"; color: Theme.faintText }
        }
    }
}
