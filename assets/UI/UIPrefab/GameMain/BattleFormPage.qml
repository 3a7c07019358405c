import QtQuick
import Engine
import Look

ListPage {
    title: "Bát Trận Đồ"; LanguageSetting on title { textId: 1988 }
    scenery: "study"

    component Star: Item {
        property bool lit
        property bool next  // the one to be lit
        property bool checked
        property alias text: number.text
        width: 104; height: 104
        Surface { anchors.fill: parent; surface: "medal"; opacity: lit || next ? 1 : .55; scale: next ? 1 + .1 * Scene.swell : 1 }
        Text { anchors.centerIn: parent; anchors.verticalCenterOffset: -4; text: "★"; color: lit ? Theme.lit.star : next ? "#fff3c8" : "#c4ae98"; font.pixelSize: 58 }
        Label { id: number; ground: Painting.Picture; anchors { horizontalCenter: parent.horizontalCenter; top: parent.bottom; topMargin: checked ? 3 : -4 } font { pixelSize: 27; bold: true } }
        Rectangle { visible: checked; anchors { fill: parent; margins: -6 } color: "transparent"; radius: 26; border { width: 4; color: Theme.goldText } }
    }

    ScrollList {
        objectName: "Types"
        width: 300; height: parent.height
        cellWidth: 300; cellHeight: 108
        Item {
            width: 300; height: 108
            Well { objectName: "Plate"; anchors { fill: parent; margins: 5 } }
            Picture { objectName: "Icon"; x: 18; anchors.verticalCenter: parent.verticalCenter; width: 70 }
            Column {
                x: 104; anchors.verticalCenter: parent.verticalCenter
                Label { objectName: "Name"; width: 184; height: 38; shrink: true; font.bold: true }
                Label { objectName: "Count"; color: Theme.softText; font.pixelSize: 27 }
            }
        }
    }
    Item {
        id: sky
        objectName: "Sky"
        property int stars  // of the formation
        property string sprite
        anchors { left: parent.left; leftMargin: 320; right: panel.left; rightMargin: 20; top: parent.top; bottom: parent.bottom }
        clip: true
        Texture { x: -width * .4; width: parent.width / .6; height: parent.height / .6; sprite: "stars" }
        Picture { anchors.centerIn: parent; width: 380; sprite: sky.sprite; opacity: .8 }
        Repeater {
            model: sky.stars
            Star {
                required property int index
                readonly property real turn: 2 * Math.PI * index / sky.stars - Math.PI / 2
                objectName: "Star" + (index + 1)
                x: sky.width / 2 - 52 + Math.cos(turn) * (Math.min(sky.width, 860) / 2 - 80)
                y: sky.height / 2 - 60 + Math.sin(turn) * (sky.height / 2 - 84)
            }
        }
    }
    Surface {
        id: panel
        surface: "well"
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: 500
        Column {
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: 30 }
            spacing: 12
            Title { text: "Toàn Đội Nhận Được" }
            CellGrid { objectName: "Sum"; lines: 1; cellWidth: 440; cellHeight: 46; StatRow { width: 440 } }
        }
        Column {
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 30 }
            spacing: 14
            Title { objectName: "StarName"; width: parent.width; height: 44; shrink: true }
            Label { objectName: "StarDesc"; width: parent.width }
            Row {
                objectName: "Price"
                spacing: 20
                ResourceIcon { objectName: "Cost"; width: 96; named: false }
                Label { objectName: "Held"; anchors.verticalCenter: parent.verticalCenter; font { pixelSize: 32; bold: true } }
            }
            PushButton { objectName: "BtnLight"; anchors.horizontalCenter: parent.horizontalCenter; width: 320; text: "Thắp Sáng" }
        }
    }
}
