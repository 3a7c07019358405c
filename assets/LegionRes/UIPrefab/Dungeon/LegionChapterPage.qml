import QtQuick
import Look

Page {
    Texture { anchors.fill: parent; sprite: "steppe" }
    ScrollList {
        objectName: "Chapters"
        anchors { fill: parent; topMargin: 60; bottomMargin: 170 }
        sideways: true; lines: 1; cellWidth: 420; cellHeight: height
        Station {
            id: station
            wind: .06
            property bool grey
            Item {
                objectName: "Place"
                x: -190; y: -330; width: 380; height: 540
                Hero { objectName: "General"; x: 190; y: 326; scale: 1.35; grey: station.grey }
                Surface {
                    surface: "title"
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 362; width: Math.max(230, name.implicitWidth + 90); height: 70
                    opacity: station.grey ? .8 : 1
                    Title { id: name; objectName: "Name"; anchors.centerIn: parent; font.pixelSize: 30 }
                }
                ProgressBar { objectName: "Hp"; anchors.horizontalCenter: parent.horizontalCenter; y: 444; width: 300; tone: Theme.bad }
                Label { objectName: "Passed"; anchors.horizontalCenter: parent.horizontalCenter; y: 442; text: "Đã vượt ✔"; color: Theme.good; font { pixelSize: 28; bold: true } }
                Tag { objectName: "Tip"; anchors.horizontalCenter: parent.horizontalCenter; y: 488; font.pixelSize: 27 }
            }
        }
    }
    TitlePlate { objectName: "Title"; x: 40; y: 24; visible: text !== "" }
    CloseButton { objectName: "BackBtn"; x: parent.width - 120; y: 96 }
    LegionDungeonFoot { objectName: "Foot" }
}
