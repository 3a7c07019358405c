import QtQuick
import Look

ListPage {
    title: "Rương Quân Đoàn"
    backName: "BackBtn"
    scenery: "village"
    // The tab of a tollgate: who guards it, and how much of him is left.
    component Gate: Choice {
        id: gate
        property alias text: name.text
        group: parent
        width: 290; height: 76
        Surface {
            anchors.fill: parent
            surface: gate.checked ? "tab-on" : "tab"
            Picture { objectName: "Flag"; x: 18; anchors.verticalCenter: parent.verticalCenter; width: 56 }
            Label { id: name; x: 86; y: 8; width: gate.width - 104; height: 34; shrink: true; color: gate.checked ? Theme.goldText : Theme.softText; font.bold: true }
            ProgressBar { objectName: "Hp"; x: 86; y: 46; width: gate.width - 112; height: 16; tone: Theme.bad }
        }
    }
    tabs: [
        Gate { objectName: "SelectBtn1" },
        Gate { objectName: "SelectBtn2" },
        Gate { objectName: "SelectBtn3" },
        Gate { objectName: "SelectBtn4" }
    ]
    Label { objectName: "TimeTip"; y: 14; color: Theme.goldText; font.pixelSize: 30 }
    PushButton { objectName: "AwardPreviewBtn"; anchors.right: parent.right; text: "Trong Rương Có Gì"; style: "jade" }
    ScrollList {
        objectName: "AwardItemParent"
        anchors { fill: parent; topMargin: 100 }
        lines: 8; cellWidth: width / 8; cellHeight: 210
        Item {
            width: parent ? parent.cellWidth : 0; height: parent ? parent.cellHeight : 0
            Well {
                objectName: "Place"
                anchors { fill: parent; margins: 5 }
                Picture {
                    objectName: "Closed"
                    anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 18 }
                    width: 116; sprite: "ptfb_get_cc"
                    Label { objectName: "Number"; anchors { horizontalCenter: parent.horizontalCenter; top: parent.bottom; topMargin: 8 } color: Theme.softText; font { pixelSize: 30; bold: true } }
                }
                ResourceIcon { objectName: "Icon"; anchors.horizontalCenter: parent.horizontalCenter; y: 17; width: 118; named: false }
                Label { objectName: "Player"; anchors.horizontalCenter: parent.horizontalCenter; y: 148; width: parent.width - 16; height: 34; shrink: true; horizontalAlignment: Text.AlignHCenter; color: Theme.softText; font.pixelSize: 27 }
            }
        }
    }
}
