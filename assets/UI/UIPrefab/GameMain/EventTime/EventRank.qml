import QtQuick
import Look

// The best players in an event, and below them the player himself.
Item {
    id: ranking
    property string caption  // what they are ranked by
    component Line: Item {
        property alias rank: place.text
        anchors { fill: parent; leftMargin: 30; rightMargin: 30 }
        Title { id: place; objectName: "RankLabel"; width: 130; height: 48; shrink: true; verticalAlignment: Text.AlignVCenter; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 36 }
        Label { objectName: "NameLabel"; x: 150; width: 460; height: 44; shrink: true; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 32; bold: true } }
        Label { objectName: "PowerLabel"; x: 630; anchors.verticalCenter: parent.verticalCenter; color: Theme.goldText; font { pixelSize: 30; bold: true } }
    }
    Label { x: 630 + 34; text: ranking.caption; color: Theme.softText; font.pixelSize: 27 }
    ScrollList {
        objectName: "RankList"
        anchors { fill: parent; topMargin: 38; bottomMargin: 108 }
        cellWidth: width; cellHeight: 128
        Item {
            width: parent ? parent.cellWidth : 0; height: 128
            Card {
                anchors { fill: parent; margins: 5 }
                rank: line.rank
                Line { id: line }
                AwardStrip { anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter } }
            }
        }
    }
    EmptyTip { objectName: "Nobody"; nobody: "Chưa có ai lên bảng" }
    Surface {
        objectName: "MyInfoItem"
        surface: "well-on"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 96
        Line {}
    }
}
