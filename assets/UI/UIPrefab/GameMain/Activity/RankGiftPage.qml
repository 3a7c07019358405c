import QtQuick
import Look

ListPage {
    title: "Quà Mới"
    backName: "BtnBlack"
    scenery: "blossoms"
    component Level: Well {
        property alias dot: dot.visible
        RedDot { id: dot; visible: false }
    }
    ScrollList {
        id: levels
        objectName: "LevelGridParent"
        width: 800; anchors { top: parent.top; bottom: parent.bottom }
        cellWidth: width; cellHeight: 142
        Item {
            Level {
                objectName: "Level"
                x: 6; y: 6; width: parent ? parent.parent.cellWidth - 22 : 0; height: 130
                Picture { objectName: "SprIcon"; x: 22; width: 84; anchors.verticalCenter: parent.verticalCenter }
                Column {
                    x: 130; width: parent.width - 340; anchors.verticalCenter: parent.verticalCenter
                    Row {
                        spacing: 14
                        Title { objectName: "LabelLevel"; anchors.baseline: what.baseline; font.pixelSize: 29 }
                        Label { id: what; objectName: "LabelTitle"; font { pixelSize: 29; bold: true } }
                    }
                    Label { objectName: "LabelFunc"; width: parent.width; color: Theme.softText; font.pixelSize: 27 }
                }
                Rectangle { objectName: "LvMask"; anchors { fill: parent; margins: 4 } radius: 10; color: "#0e000000" }
                PushButton { objectName: "BtnGoto"; anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter } width: 170; height: 76; text: "Đến"; style: "jade" }
            }
        }
    }
    Item {
        anchors { left: levels.right; leftMargin: 30; right: parent.right; top: parent.top; bottom: parent.bottom }
        Message { id: tips; objectName: "LabelTips"; y: 24; color: Theme.good; font { pixelSize: 34; bold: true } }
        ScrollList {
            objectName: "GridContentParent"
            anchors { fill: parent; topMargin: 110; bottomMargin: 100 }
            lines: 2
            cellWidth: width / 2; cellHeight: 480
            GoodsCard {}
        }
        Hero { objectName: "Model"; x: 130; y: parent.height - 24; scale: .7 }
        PushButton { objectName: "BtnLvUp"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom } width: 320; text: "Luyện Cấp"; style: "jade" }
    }
}
