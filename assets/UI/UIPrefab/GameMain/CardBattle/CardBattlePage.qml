import QtQuick
import Look

ListPage {
    title: "Hội Võ"
    backName: "BtnReturn"
    scenery: "ring"
    Item {
        objectName: "ApplyPage"
        anchors.fill: parent
        Column {
            id: team
            width: 580; spacing: 10
            Label { objectName: "mTeamRefreshTimes"; font.pixelSize: 28 }
            CellGrid {
                objectName: "mTeamItemParent"
                lines: 4; cellWidth: 145; cellHeight: 132
                Item {
                    width: 145; height: 132
                    ResourceIcon { objectName: "Icon"; x: 10; y: 4; width: 122; named: false }
                    Surface {
                        objectName: "mInClothTip"
                        surface: "pill"; x: 14; y: 88; width: 114; height: 38
                        Label { anchors.centerIn: parent; text: "Đã xếp"; color: Theme.goldText; font.pixelSize: 27 }
                    }
                }
            }
        }
        Label { objectName: "mChallengeTime"; anchors { left: team.right; leftMargin: 30 } font.pixelSize: 28 }
        PushButton { objectName: "mBtnHelp"; anchors.right: parent.right; y: -8; width: 84; text: "?"; style: "quiet" }
        Item {
            anchors { left: team.right; leftMargin: 30; right: parent.right; top: parent.top; topMargin: 80; bottom: parent.bottom; bottomMargin: 150 }
            HeroField { objectName: "Field"; anchors.centerIn: parent; scale: Math.min(parent.width / width, parent.height / height) }
        }
        Label {
            anchors { left: team.right; leftMargin: 30; bottom: parent.bottom; bottomMargin: 104 }
            text: "Kéo tướng vào sân để xếp đội, kéo ra ngoài để bỏ."; color: Theme.softText
        }
        Row {
            anchors { right: parent.right; bottom: parent.bottom }
            spacing: 30
            PushButton { objectName: "mBtnRefresh"; width: 320; height: 88; text: "Làm Mới"; style: "quiet" }
            PushButton { objectName: "mBtnSureCloth"; width: 320; height: 88; text: "Xác Nhận" }
        }
        Hero { objectName: "Dragged"; scale: .85; visible: false }
    }
    Item {
        objectName: "ChallengePage"
        anchors.fill: parent
        Column {
            id: own
            width: 400; spacing: 18
            Title { objectName: "mSelfName"; width: parent.width; height: 48; shrink: true; font.pixelSize: 40 }
            Label { objectName: "mSelfRecord" }
            Title { text: "Đội tấn công" }
            CellGrid {
                objectName: "mClothGrid"
                lines: 3; cellWidth: 130; cellHeight: 130
                Item { width: 130; height: 130; ResourceIcon { objectName: "Icon"; width: 118; named: false } }
            }
            PushButton { objectName: "mBtnClothArray"; width: 384; text: "Xem Đội Hình"; style: "jade" }
        }
        Column {
            anchors { left: parent.left; bottom: parent.bottom }
            width: 400; spacing: 10
            Label { objectName: "mChallengeTimes"; width: parent.width; height: 34; shrink: true }
            Label { objectName: "mChallengeEndTime"; width: parent.width }
            Row {
                spacing: 16
                PushButton { objectName: "mBtnRefreshEnemy"; width: 284; text: "Làm Mới"; style: "quiet" }
                PushButton { objectName: "mBtnHelp"; width: 84; text: "?"; style: "quiet" }
            }
        }
        ScrollList {
            objectName: "mEnemyItemParent"
            anchors { left: own.right; leftMargin: 40; right: parent.right; top: parent.top; bottom: parent.bottom }
            cellWidth: width; cellHeight: height / 4
            Item {
                width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                Card {
                    anchors { fill: parent; margins: 6 }
                    Column {
                        x: 28; anchors.verticalCenter: parent.verticalCenter
                        width: 270
                        Title { objectName: "mPlayerName"; width: parent.width; height: 42; shrink: true }
                        Label { objectName: "mServerName"; color: Theme.softText }
                    }
                    CellGrid {
                        objectName: "mGrid"
                        x: 310; anchors.verticalCenter: parent.verticalCenter
                        lines: 6; cellWidth: 112; cellHeight: 112
                        Item { width: 112; height: 112; ResourceIcon { objectName: "Icon"; width: 104; y: 4; named: false } }
                    }
                    PushButton { objectName: "mBtnChallenge"; anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter } width: 230; text: "Khiêu Chiến"; style: "jade" }
                }
            }
        }
        Message { objectName: "NoEnemy"; x: 440; width: parent.width - x; anchors.verticalCenter: parent.verticalCenter; text: "Chưa có đối thủ. Hãy làm mới."; color: Theme.softText }
    }
}
