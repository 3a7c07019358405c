import QtQuick
import Look

// One thing that heroes wear stands on the left, with those who wear it, and the tabs' panels on the right.
ListPage {
    default property alias panels: side.data
    backName: "Btn_Back"
    scenery: "forge"
    Item {
        id: stand
        width: 640; height: parent.height
        Card { anchors.fill: parent }
        Niche { anchors { fill: parent; margins: 12; bottomMargin: 330 } quality: icon.quality }
        Halo { anchors.centerIn: icon; width: 560; tone: Theme.bright[icon.quality] }
        ResourceIcon {
            id: icon
            objectName: "Icon"
            framed: false
            anchors.horizontalCenter: parent.horizontalCenter; y: (parent.height - 330 - height) / 2 + 6; width: Math.min(400, parent.height - 370)
        }
        Item { objectName: "Particle"; x: 320; y: icon.y + icon.height / 2 }
        PushButton { objectName: "Btn_Left"; x: 16; y: icon.y + icon.height / 2 - 40; width: 80; text: "◀"; style: "quiet" }
        PushButton { objectName: "Btn_Right"; x: 544; y: icon.y + icon.height / 2 - 40; width: 80; text: "▶"; style: "quiet" }
        Column {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 120 }
            width: parent.width - 40
            spacing: 4
            Label { objectName: "EquipName"; width: parent.width; height: 60; shrink: true; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 46; bold: true } }
            Label { objectName: "Color"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText }
            Stars { objectName: "Stars"; visible: maximum > 0; maximum: 0; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 42 }
            Label { objectName: "FitOut"; width: parent.width; shrink: true; horizontalAlignment: Text.AlignHCenter; color: Theme.good }
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 }
            spacing: 20
            PushButton { objectName: "Down"; text: "Tháo"; width: 260; style: "quiet" }
            PushButton { objectName: "Chage"; text: "Thay"; width: 260; style: "jade" }
        }
    }
    Item { id: side; anchors { left: stand.right; leftMargin: 40; right: parent.right; top: parent.top; bottom: parent.bottom } }
}
