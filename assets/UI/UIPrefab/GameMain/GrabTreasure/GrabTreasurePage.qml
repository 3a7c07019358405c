import QtQuick
import Engine
import Look

ListPage {
    title: "Đoạt Bảo"; LanguageSetting on title { textId: 1965 }
    backName: "BtnReturn"
    scenery: "forge"
    ScrollList {
        id: treasures
        objectName: "ItemParent"
        width: 440; height: parent.height
        cellWidth: width; cellHeight: 130
        Item {
            width: 440; height: 130
            Well {
                objectName: "Slot"
                anchors { fill: parent; margins: 6 }
                ResourceIcon { id: icon; objectName: "Icon"; named: false; x: 14; anchors.verticalCenter: parent.verticalCenter; width: 92 }
                Title {
                    anchors { left: icon.right; leftMargin: 18; right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
                    height: 44; shrink: true
                    text: icon.name; color: Theme.quality[icon.quality]
                }
            }
        }
    }
    // The treasure, and around it the pieces that it is made of.
    Item {
        objectName: "Circle"
        id: circle
        property int count
        anchors { left: treasures.right; leftMargin: 30; right: side.left; top: parent.top; bottom: parent.bottom }
        Halo { anchors.centerIn: whole; width: 620; tone: Theme.bright[whole.quality] }
        ResourceIcon { id: whole; objectName: "Icon"; anchors.centerIn: parent; anchors.verticalCenterOffset: -10; width: 260; named: false }
        Repeater {
            model: 6
            ResourceIcon {
                required property int index
                readonly property real turn: 2 * Math.PI * index / Math.max(circle.count, 1) - Math.PI / 2
                objectName: "Piece" + index
                visible: index < circle.count
                width: 140
                x: circle.width / 2 - width / 2 + 310 * Math.cos(turn); y: circle.height / 2 - 98 + 276 * Math.sin(turn)
                Picture { visible: parent.grey; anchors.centerIn: parent; width: 64; sprite: "Icon_Fight" }
            }
        }
    }
    Item {
        id: side
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: 420
        Row {
            anchors.right: parent.right
            spacing: 10
            IconButton { objectName: "BtnFurnace"; size: 86; width: 170; sprite: "Icon_Smelt"; text: "Hoán Đổi" }
            PushButton { objectName: "Btn_Help"; width: 84; text: "?"; style: "quiet" }
        }
        Column {
            anchors { bottom: parent.bottom; bottomMargin: 10 }
            width: parent.width
            spacing: 22
            Title { objectName: "LabelTreasureName"; width: parent.width; font.pixelSize: 44 }
            Label { objectName: "Desc"; width: parent.width; color: Theme.softText }
            Label { width: parent.width; color: Theme.faintText; text: "Chạm vào mảnh còn thiếu để tìm người đang giữ nó." }
            Row {
                spacing: 10
                Toggle { objectName: "AutoCommVigor"; text: "Tự dùng Thuốc Tinh Lực" }
                Label { objectName: "Pills"; anchors.verticalCenter: parent.verticalCenter; color: Theme.goldText; font.bold: true }
            }
            PushButton { objectName: "BtnOnKey"; width: parent.width; height: 92; text: "Đoạt Nhanh"; style: "jade" }
            PushButton { objectName: "BtnMix"; width: parent.width; height: 92; text: "Ghép" }
        }
    }
}
