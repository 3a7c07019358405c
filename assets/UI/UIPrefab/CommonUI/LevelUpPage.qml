import QtQuick
import Look

Dialog {
    id: page
    lasting: true
    maskName: "BlackBG"
    panelWidth: 1060
    buttons: PushButton { objectName: "BtnClose"; text: "Tiếp Tục" }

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

    Item {
        width: parent.width; height: 150
        Item { objectName: "Shine"; anchors.centerIn: parent }
        Headline { objectName: "TexLevelUp"; anchors.centerIn: parent; width: 700; text: "Thăng Cấp!" }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 40
        Item { width: 260; height: 270; Hero { objectName: "Hero"; x: 130; y: 260; scale: 1.05 } }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            spacing: 10
            StatChange { text: "Cấp"; valueName: "OldLevel"; nextName: "NewLevel" }
            StatChange { text: "Thể lực"; valueName: "OldEnergy"; nextName: "NewEnergy" }
            StatChange { text: "Tinh lực"; valueName: "OldVigor"; nextName: "NewVigor" }
        }
    }
    Row {
        objectName: "OpenGrid"
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 40
        System {
            objectName: "SpriNorLv"
            Label { text: "Đã mở"; color: Theme.good; font.pixelSize: 27 }
            Label { objectName: "LabelHasOpen"; width: parent.width; font.bold: true }
        }
        System {
            objectName: "SpriNextLv"
            opacity: .75
            Label { objectName: "LabelNextOpenTitle"; color: Theme.softText; font.pixelSize: 27 }
            Label { objectName: "LabelNextOpen"; width: parent.width; font.bold: true }
        }
    }
}
