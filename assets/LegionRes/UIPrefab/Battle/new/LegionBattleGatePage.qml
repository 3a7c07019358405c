import QtQuick
import Look

Page {
    id: page
    maskName: "Mask"
    Texture { anchors.fill: parent; sprite: "Battle3" }
    CellGrid {
        id: defenders
        objectName: "Defenders"
        anchors { centerIn: parent; verticalCenterOffset: 60 }
        lines: 7; cellWidth: 262; cellHeight: 560
        width: count * cellWidth; height: cellHeight
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            readonly property bool ahead: Math.round(x / defenders.cellWidth) % 2  // every second one stands nearer
            z: ahead
            Item {
                objectName: "Place"
                width: parent.width; height: parent.height; y: ahead ? 90 : -80
                Hero { objectName: "Hero"; x: parent.width / 2; y: 330; scale: ahead ? 1.65 : 1.25; flip: true }
                Label { objectName: "Name"; anchors.horizontalCenter: parent.horizontalCenter; y: 356; width: 240; height: 38; shrink: true; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 30; bold: true } }
                Tag { objectName: "Power"; anchors.horizontalCenter: parent.horizontalCenter; y: 394; color: Theme.softText; font.pixelSize: 27 }
                Stars { objectName: "Stars"; anchors.horizontalCenter: parent.horizontalCenter; y: 430; maximum: 3; font.pixelSize: 48 }
                Tag { objectName: "Broken"; anchors.horizontalCenter: parent.horizontalCenter; y: 190; text: "Đã công phá"; color: Theme.bad; rotation: -12; font { pixelSize: 32; bold: true } }
            }
        }
    }
    EmptyTip { objectName: "Nobody"; nobody: "Cổng này chưa có ai trấn giữ"; color: Theme.text }
    TitlePlate { objectName: "GateName"; x: 40; y: 24 }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 60 }
        spacing: 80
        Label { objectName: "TotalStarNum"; font { pixelSize: 36; bold: true } }
        Label { objectName: "ChallengeTimes"; font { pixelSize: 36; bold: true } }
    }
    CloseButton { objectName: "BtnBack"; x: parent.width - 120; y: 96 }
}
