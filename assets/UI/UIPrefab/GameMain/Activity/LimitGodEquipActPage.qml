import QtQuick
import Look

ListPage {
    title: "Thần Trang"
    backName: "BackBtn"
    scenery: "blossoms"
    Item {
        anchors { fill: parent; rightMargin: 590 }
        Message { id: theme; objectName: "ActCountNameText"; color: Theme.goldText; font { pixelSize: 36; bold: true } }
        Row {
            id: days
            anchors { top: theme.bottom; topMargin: 6; horizontalCenter: parent.horizontalCenter }
            spacing: 40
            Label { objectName: "ActTimeText"; color: Theme.softText }
            Label { objectName: "EndActTimeText"; color: Theme.good }
        }
        Item {
            anchors { left: parent.left; right: parent.right; top: days.bottom; bottom: draws.top }
            Halo { anchors.centerIn: prize; width: prize.width + 80; tone: Theme.bright[prize.quality] }
            ResourceIcon { id: prize; objectName: "IconArmSprite"; framed: false; x: parent.width * .28 - width / 2; anchors.verticalCenter: parent.verticalCenter; width: Math.min(460, parent.height) }
            Column {
                x: parent.width * .74 - width / 2; width: 560; anchors.verticalCenter: parent.verticalCenter
                spacing: 16
                Message { text: "Có thể rút được"; color: Theme.softText; font.pixelSize: 27 }
                AwardRow { objectName: "AwardParent" }
            }
        }
        Item {
            id: draws
            anchors { left: parent.left; right: parent.right; bottom: score.top; bottomMargin: 90 }
            height: 80
            Row {
                objectName: "Draws"
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 40
                PushButton {
                    objectName: "BtnBuyOne"; width: 400; style: "jade"
                    Surface {
                        objectName: "SprDiscount"
                        surface: "gold"; anchors { right: parent.right; top: parent.top; topMargin: -26; rightMargin: -16 }
                        width: 96; height: 46; rotation: 8
                        Label { anchors.centerIn: parent; text: "−90%"; color: Theme.text; font { pixelSize: 27; bold: true } }
                    }
                }
                PushButton { objectName: "BtnBuyTen"; width: 400 }
            }
        }
        Row {
            id: score
            anchors { left: parent.left; leftMargin: 20; bottom: parent.bottom; bottomMargin: 34 }
            spacing: 20
            width: parent.width - 40; height: 56
            Title { objectName: "ScoreLabel"; width: 110; font.pixelSize: 46; anchors.verticalCenter: parent.verticalCenter }
            BoxBar { objectName: "BoxSlider"; boxes: 4; width: parent.width - 190; anchors.verticalCenter: parent.verticalCenter }
        }
    }
    Surface {
        surface: "well"
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: 560
        Title { x: 30; y: 18; text: "Bảng Điểm" }
        ScrollList {
            objectName: "RankIntegralGrid"
            anchors { fill: parent; leftMargin: 26; rightMargin: 26; topMargin: 74; bottomMargin: 190 }
            cellWidth: width; cellHeight: 54
            Item {
                Item {
                    width: parent ? parent.parent.cellWidth : 0; height: 50
                    Label { objectName: "Name"; width: 60; height: parent.height; verticalAlignment: Text.AlignVCenter }
                    Label { objectName: "NameRole"; x: 64; width: parent.width - 180; height: parent.height; shrink: true }
                    Label { objectName: "Point"; anchors { right: parent.right; verticalCenter: parent.verticalCenter } color: Theme.goldText; font.bold: true }
                }
            }
        }
        Message { objectName: "ActIntegralRankSign"; anchors.centerIn: parent; text: "Chưa ai có điểm"; color: Theme.faintText }
        Column {
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 22 }
            spacing: 14
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 14
                Label { text: "Hạng của bạn"; color: Theme.softText }
                Label { objectName: "RankText"; color: Theme.goldText; font.bold: true }
                Item { width: 20; height: 1 }
                Label { text: "Điểm"; color: Theme.softText }
                Label { objectName: "IntegralText"; color: Theme.goldText; font.bold: true }
            }
            PushButton { objectName: "RankAward"; anchors.horizontalCenter: parent.horizontalCenter; width: 330; text: "Thưởng Hạng"; style: "jade" }
        }
    }
}
