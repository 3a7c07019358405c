import QtQuick
import Look

Page {
    Texture { anchors.fill: parent; sprite: "map" }
    ScrollList {
        objectName: "Chapters"
        anchors.fill: parent
        sideways: true; lines: 1; cellWidth: 400; cellHeight: height
        Station {
            id: station
            wind: .1
            property bool grey
            property bool current
            Item {
                objectName: "Place"
                x: -180; y: -330; width: 360; height: 520
                Picture {
                    objectName: "Building"
                    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.top; bottomMargin: -350 }
                    width: 270; grey: station.grey
                }
                Hero { objectName: "General"; x: 180; y: 326; scale: 1.35; grey: station.grey }
                Surface {
                    surface: "title"
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 362; width: Math.max(230, name.implicitWidth + 90); height: name.implicitHeight + 22
                    opacity: station.grey ? .8 : 1
                    Title { id: name; objectName: "Name"; anchors.centerIn: parent; horizontalAlignment: Text.AlignHCenter; font.pixelSize: 34 }
                    RedDot { objectName: "Dot" }
                }
                Label { objectName: "Stars"; anchors.horizontalCenter: parent.horizontalCenter; y: 444; font { pixelSize: 30; bold: true } }
            }
            Hero { objectName: "Leader"; x: -132; y: 26; scale: .8 }
            FightMark { visible: station.current; anchors.horizontalCenter: parent.horizontalCenter; peak: -376 }
        }
    }

    Lacquer {
        objectName: "Daily"
        anchors { fill: parent; leftMargin: 24; topMargin: 136; rightMargin: 60; bottomMargin: 60 }
        visible: false
        ScrollList {
            objectName: "Dungeons"
            anchors { fill: parent; margins: 40 }
            lines: 4; cellWidth: width / 4; cellHeight: Math.max(370, height / 2)
            Item {
                id: dungeon
                width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
                property bool grey
                Card {
                    anchors { fill: parent; margins: 10 }
                    Picture { objectName: "Picture"; anchors.horizontalCenter: parent.horizontalCenter; y: 22; width: 208; grey: dungeon.grey }
                    Title { objectName: "Name"; anchors.horizontalCenter: parent.horizontalCenter; y: 236 }
                    Label { objectName: "Days"; anchors.horizontalCenter: parent.horizontalCenter; y: 284; color: Theme.softText; font.pixelSize: 27 }
                    Label { objectName: "State"; anchors.horizontalCenter: parent.horizontalCenter; y: 321; font { pixelSize: 28; bold: true } }
                    RedDot { objectName: "Dot"; visible: false }
                }
            }
        }
    }

    Tabs {
        x: 40; y: 62
        Tab { objectName: "TabMain"; text: "Ải Chính" }
        Tab { objectName: "TabElite" }
        Tab { objectName: "TabLegend" }
        Tab { objectName: "TabDaily" }
    }
    Row {
        anchors { right: parent.right; rightMargin: 30; bottom: parent.bottom; bottomMargin: 14 }
        spacing: 24
        IconButton { objectName: "BtnBook"; width: 190; sprite: "MainLineTreasureBookPage"; text: "Tầm Bảo Thư" }
        IconButton { objectName: "BtnBoxes"; width: 190; sprite: "Icon_BoxOpen"; text: "Mở Rương" }
    }
    CloseButton { objectName: "BtnBack"; x: parent.width - 120; y: 96 }
    CloseButton { objectName: "BtnHelp"; x: parent.width - 220; y: 96; text: "?" }
}
