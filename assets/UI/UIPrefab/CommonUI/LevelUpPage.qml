import QtQuick
import Look

Dialog {
    id: page
    maskName: "BlackBG"
    panelWidth: 900
    buttons: PushButton { objectName: "BtnClose"; text: "Tiếp Tục" }

    // What the player had, and has now.
    component Change: Item {
        property alias text: what.text
        property alias before: old.objectName
        property alias after: now.objectName
        width: 560; height: 48
        Label { id: what; anchors.verticalCenter: parent.verticalCenter; color: Theme.softText; font.pixelSize: 30 }
        Label { id: old; x: 250; anchors.verticalCenter: parent.verticalCenter; font.pixelSize: 32 }
        Label { x: 370; anchors.verticalCenter: parent.verticalCenter; text: "➜"; color: Theme.goldText; font.pixelSize: 30 }
        Label { id: now; x: 450; anchors.verticalCenter: parent.verticalCenter; color: Theme.good; font { pixelSize: 36; bold: true } }
    }
    // Something that has opened, or will.
    component System: Item {
        property alias sprite: picture.sprite
        default property alias texts: lines.data
        width: 360; height: 130
        Surface { surface: "medal"; anchors.verticalCenter: parent.verticalCenter; width: 104; height: 104
            Picture { id: picture; anchors.centerIn: parent; width: 72 }
        }
        Column { id: lines; x: 120; anchors.verticalCenter: parent.verticalCenter; width: 240 }
    }

    Label {
        objectName: "TexLevelUp"
        anchors.horizontalCenter: parent.horizontalCenter
        text: "Thăng Cấp!"
        color: Theme.goldText; style: Text.Outline; styleColor: "#5a1a10"
        font { pixelSize: 72; bold: true }
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        Change { text: "Cấp"; before: "OldLevel"; after: "NewLevel" }
        Change { text: "Thể lực"; before: "OldEnergy"; after: "NewEnergy" }
        Change { text: "Tinh lực"; before: "OldVigor"; after: "NewVigor" }
    }
    Row {
        objectName: "OpenGrid"
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 40
        System {
            objectName: "SpriNorLv"
            Label { text: "Đã mở"; color: Theme.good; font.pixelSize: 24 }
            Label { objectName: "LabelHasOpen"; width: parent.width; font.bold: true }
        }
        System {
            objectName: "SpriNextLv"
            opacity: .75
            Label { objectName: "LabelNextOpenTitle"; color: Theme.softText; font.pixelSize: 24 }
            Label { objectName: "LabelNextOpen"; width: parent.width; font.bold: true }
        }
    }
}
