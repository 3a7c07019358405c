import QtQuick
import Look

ListPage {
    title: "Trận Pháp"
    scenery: "study"
    Row {  // for those who are still to come
        id: places
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        Repeater { model: 6; Item { width: places.width / 6; height: 330; Well { anchors { fill: parent; margins: 6 } } } }
    }
    CellGrid {
        objectName: "Heroes"
        anchors { left: parent.left; bottom: parent.bottom }
        lines: 6; cellWidth: parent.width / 6; cellHeight: 330
        Item {
            width: parent.cellWidth; height: 330
            Well { objectName: "Plate"; anchors { fill: parent; margins: 6 } }
            Niche { anchors { fill: parent; margins: 16; bottomMargin: 54 } quality: hero.quality }
            Hero { id: hero; objectName: "Model"; x: parent.width / 2; y: 256; scale: .95 }
            Label { objectName: "Tactic"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 14 } color: Theme.goldText; font { pixelSize: 27; bold: true } }
        }
    }
    CellGrid {
        objectName: "Kinds"
        anchors { left: parent.left; top: parent.top }
        lines: 3; cellWidth: (parent.width - 440) / 3; cellHeight: (parent.height - 350) / 2
        Item {
            width: parent.cellWidth; height: parent.cellHeight
            Card { anchors { fill: parent; margins: 6 } }
            Picture { objectName: "Icon"; x: 24; y: 24; width: 84 }
            Column {
                x: 126; y: 22; width: parent.width - 146
                Title { objectName: "Name"; width: parent.width; height: 40; shrink: true; font.pixelSize: 30 }
                Label { objectName: "Bonus"; width: parent.width; height: 34; shrink: true; font.pixelSize: 27; color: Theme.softText }
            }
            PushButton { objectName: "BtnUse"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 } height: 76; text: "Dùng"; style: "jade" }
            Label { objectName: "InUse"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 42 } text: "Đang dùng"; color: Theme.good; font.bold: true }
        }
    }
    Surface {
        anchors { right: parent.right; top: parent.top; topMargin: 6 }
        width: 420; height: parent.height - 362
        surface: "well"
        Column {
            anchors { fill: parent; margins: 26 }
            spacing: 12
            Label { text: "Cấp Tiếp Theo"; color: Theme.softText }
            Title { objectName: "NextName"; width: parent.width; height: 44; shrink: true }
            Label { objectName: "NextBonus"; width: parent.width }
            Row {
                objectName: "Price"
                spacing: 18
                ResourceIcon { objectName: "Cost"; width: 90; named: false }
                Label { objectName: "Held"; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 32; bold: true } }
            }
        }
        PushButton { objectName: "BtnStudy"; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 24 } width: 300; text: "Học" }
    }
}
