import QtQuick
import Look

// What stands along the foot of the pages of the guild's dungeon.
Surface {
    default property alias doors: doors.data
    surface: "band"
    anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
    height: 170
    Row {
        id: doors
        anchors { left: parent.left; leftMargin: 34; verticalCenter: parent.verticalCenter }
        spacing: 10
        IconButton { objectName: "Btn_PassAward"; width: 224; size: 104; sprite: "Award"; text: "Thưởng Chương" }
        IconButton { objectName: "Btn_Reset"; width: 130; size: 104; sprite: "Icon_Reset"; text: "Đặt Lại" }
        IconButton { objectName: "Btn_DamageRank"; width: 168; size: 104; sprite: "RankListPage"; text: "Sát Thương"; grey: true }
    }
    Column {
        anchors { left: doors.right; leftMargin: 20; right: times.left; rightMargin: 20; verticalCenter: parent.verticalCenter }
        spacing: 4
        Label { objectName: "ChapterResetTip"; width: parent.width; height: 34; shrink: true; font.pixelSize: 27 }
        ProgressBar { objectName: "ResetHpSlider"; width: Math.min(parent.width, 520); tone: Theme.bad }
        Label { objectName: "RecoverTipLabel"; width: parent.width; height: 64; shrink: true; color: Theme.softText; font.pixelSize: 27 }
    }
    Row {
        id: times
        anchors { right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter }
        spacing: 12
        Label { objectName: "ChallengeTimesLabel"; anchors.verticalCenter: parent.verticalCenter; color: Theme.goldText; font { pixelSize: 28; bold: true } }
        PushButton { objectName: "AddTimesBtn"; text: "+"; style: "jade"; width: 80 }
    }
}
