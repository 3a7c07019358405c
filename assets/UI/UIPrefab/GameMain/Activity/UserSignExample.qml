import QtQuick
import Look

Item {
    anchors.fill: parent
    NumberAnimation on opacity { running: visible; from: 0; to: 1; duration: 160 }
    ScrollList {
        objectName: "GridContentParent"
        anchors { fill: parent; bottomMargin: 106 }
        cellWidth: width / Math.floor(width / 180); cellHeight: 216
        Item {
            width: parent ? parent.cellWidth : 0; height: 216
            Card {
                anchors { fill: parent; margins: 5 }
                Surface { objectName: "Today"; anchors.fill: parent; surface: "tab-on" }
                Label { objectName: "Day"; anchors.horizontalCenter: parent.horizontalCenter; y: 10; color: Theme.goldText; font { pixelSize: 27; bold: true } }
                ResourceIcon { objectName: "Icon"; anchors.horizontalCenter: parent.horizontalCenter; y: 48; named: false; width: 112 }
                Label { objectName: "VipHint"; x: 6; y: 164; width: parent.width - 12; height: 40; shrink: true; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 27 }
                Label { objectName: "Signed"; anchors.horizontalCenter: parent.horizontalCenter; y: 60; text: "✔"; color: Theme.good; font { pixelSize: 70; bold: true } }
            }
        }
    }
    PushButton { objectName: "BtnSign"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom } width: 340; text: "Điểm Danh" }
}
