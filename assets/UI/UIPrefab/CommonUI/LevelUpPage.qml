import QtQuick
import Look

Dialog {
    id: page
    maskName: "BlackBG"
    panelWidth: 900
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

    Headline { objectName: "TexLevelUp"; anchors.horizontalCenter: parent.horizontalCenter; width: 700; text: "Thăng Cấp!" }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        StatChange { text: "Cấp"; valueName: "OldLevel"; nextName: "NewLevel" }
        StatChange { text: "Thể lực"; valueName: "OldEnergy"; nextName: "NewEnergy" }
        StatChange { text: "Tinh lực"; valueName: "OldVigor"; nextName: "NewVigor" }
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
