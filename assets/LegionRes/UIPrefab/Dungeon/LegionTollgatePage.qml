import QtQuick
import Look

Page {
    id: page
    Texture { objectName: "Map"; anchors.fill: parent }
    CellGrid {
        objectName: "Tollgates"
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: -30 }
        lines: 4; cellWidth: 450; cellHeight: 640
        width: 4 * cellWidth; height: cellHeight
        Item {
            id: tollgate
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            property bool grey
            Item {
                objectName: "Place"
                anchors.fill: parent
                Hero { objectName: "Guard"; x: parent.width / 2; y: 400; scale: 1.6; flip: true; grey: tollgate.grey }
                Surface {
                    surface: "title"
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 430; width: Math.max(360, name.implicitWidth + 110); height: 72
                    Row {
                        id: name
                        anchors.centerIn: parent
                        spacing: 12
                        Picture { objectName: "Camp"; width: 40; anchors.verticalCenter: parent.verticalCenter }
                        Title { objectName: "Name"; font.pixelSize: 32 }
                    }
                }
                ProgressBar { objectName: "Hp"; anchors.horizontalCenter: parent.horizontalCenter; y: 514; width: 300; tone: Theme.bad }
                Label { visible: tollgate.grey; anchors.horizontalCenter: parent.horizontalCenter; y: 200; text: "Đã hạ"; color: Theme.good; rotation: -12; font { pixelSize: 60; bold: true } }
                Tag { objectName: "Killer"; anchors.horizontalCenter: parent.horizontalCenter; y: 512; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 27 }
            }
        }
    }
    TitlePlate { objectName: "Title"; x: 40; y: 24 }
    CloseButton { objectName: "BackBtn"; x: parent.width - 120; y: 96 }
    LegionDungeonFoot {
        objectName: "Foot"
        IconButton { objectName: "TollgateAwardBtn"; width: 320; size: 104; sprite: "Icon_BoxOpen" }
    }
}
