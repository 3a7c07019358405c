import QtQuick
import Look

Dialog {
    title: "Chọn Trợ Lực"
    maskName: "CloseMask"
    panelWidth: 1240
    buttons: PushButton { objectName: "BtnChallenge"; text: "Xác Nhận" }
    Label { objectName: "StarNumLabel"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.goldText; font { pixelSize: 32; bold: true } }
    CellGrid {
        objectName: "Buffs"
        width: parent.width; height: cellHeight
        lines: 3; cellWidth: width / 3; cellHeight: 300
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Well {
                objectName: "Plate"
                anchors { fill: parent; margins: 12 }
                Title { objectName: "Name"; anchors.horizontalCenter: parent.horizontalCenter; y: 40 }
                Label { objectName: "Value"; anchors.horizontalCenter: parent.horizontalCenter; y: 96; color: Theme.good; font { pixelSize: 56; bold: true } }
                Label { objectName: "Cost"; anchors.horizontalCenter: parent.horizontalCenter; y: 200; font { pixelSize: 30; bold: true } }
            }
        }
    }
    Title { anchors.horizontalCenter: parent.horizontalCenter; text: "Trợ lực đã có" }
    Message { objectName: "NullProperty"; text: "Chưa có. Trợ lực theo cả đội đến hết lượt leo ải này"; color: Theme.softText }
    ScrollList {
        objectName: "ItemGrid"
        anchors.horizontalCenter: parent.horizontalCenter
        width: lines * cellWidth; most: 156
        lines: Math.min(2, Math.max(1, count)); cellWidth: parent.width / 2; cellHeight: 52
        StatRow { width: parent ? parent.cellWidth - 60 : 0; height: 52 }
    }
}
