import QtQuick
import Look

// One thing that heroes wear stands on the left, with those who wear it, and the tabs' panels on the right.
ListPage {
    default property alias panels: side.data
    backName: "Btn_Back"
    scenery: "forge"
    Item {
        id: stand
        width: 480; height: parent.height
        Surface { surface: "medal"; x: 90; y: 8; width: 300; height: 300; opacity: .55 }
        ResourceIcon { objectName: "Icon"; named: false; x: 125; y: 43; width: 230 }
        Item { objectName: "Particle"; x: 240; y: 158 }
        PushButton { objectName: "Btn_Left"; y: 118; width: 80; text: "◀"; style: "quiet" }
        PushButton { objectName: "Btn_Right"; x: 400; y: 118; width: 80; text: "▶"; style: "quiet" }
        Column {
            y: 318; width: parent.width
            spacing: 6
            Label { objectName: "EquipName"; width: parent.width; height: 56; shrink: true; horizontalAlignment: Text.AlignHCenter; font { pixelSize: 42; bold: true } }
            Label { objectName: "Color"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Theme.softText }
            Stars { objectName: "Stars"; visible: maximum > 0; maximum: 0; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: 40 }
            Label { objectName: "FitOut"; width: parent.width; shrink: true; horizontalAlignment: Text.AlignHCenter; color: Theme.good }
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            spacing: 20
            PushButton { objectName: "Down"; text: "Tháo"; width: 190; style: "quiet" }
            PushButton { objectName: "Chage"; text: "Thay"; width: 190; style: "jade" }
        }
    }
    Item { id: side; anchors { left: stand.right; leftMargin: 50; right: parent.right; top: parent.top; bottom: parent.bottom } }
}
