import QtQuick
import Look

ListPage {
    title: "Nhiệm Vụ"
    backName: "BackBtn"
    scenery: "study"
    tabs: [
        Tab { objectName: "DailyBtn"; text: "Hằng Ngày" },
        Tab { objectName: "AchievementBtn"; text: "Thành Tựu" }
    ]
    Item {
        objectName: "DailyTaskPage"
        anchors.fill: parent
        Column {
            x: 10; y: 14
            width: 190
            Label { objectName: "ScoreLabel"; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.goldText; font { pixelSize: 60; bold: true } }
            Label { anchors.horizontalCenter: parent.horizontalCenter; text: "điểm hôm nay"; color: Theme.softText; font.pixelSize: 27 }
        }
        BoxBar { objectName: "BoxSlider"; x: 230; y: 62; width: parent.width - 320 }
        ScrollList {
            objectName: "DailyTaskItemParent"
            anchors { fill: parent; topMargin: 146 }
            company: ["12171", "12081"]
            cellWidth: width; cellHeight: 138
            AwardEntry {}
        }
    }
    Item {
        objectName: "AchievementTaskPage"
        anchors.fill: parent
        ScrollList {
            objectName: "AchievementTaskItemParent"
            anchors { fill: parent; topMargin: 10 }
            company: ["12171", "12081"]
            cellWidth: width; cellHeight: 138
            AwardEntry {}
        }
        EmptyTip { objectName: "NoAchievement"; nobody: "Bạn đã đạt mọi thành tựu" }
    }
}
