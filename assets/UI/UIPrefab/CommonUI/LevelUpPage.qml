import QtQuick
import Engine
import Look

Page {
    id: page
    lasting: true
    dim: .84; night: true
    maskName: "BlackBG"

    // Something that has opened, or will.
    component System: Item {
        property alias sprite: picture.sprite
        default property alias texts: lines.data
        width: lines.x + Math.min(lines.width, Math.max(...Array.from(lines.children).map(line => line.implicitWidth))); height: 130
        Surface { surface: "medal"; anchors.verticalCenter: parent.verticalCenter; width: 104; height: 104
            Picture { id: picture; anchors.centerIn: parent; width: 72 }
        }
        Column { id: lines; x: 120; anchors.verticalCenter: parent.verticalCenter; width: 240 }
    }

    Halo { anchors.horizontalCenter: parent.horizontalCenter; y: column.y + 340 - height / 2; width: 1500 }
    Column {
        id: column
        anchors.centerIn: parent
        spacing: 24
        Ribbon { objectName: "TexLevelUp"; anchors.horizontalCenter: parent.horizontalCenter; text: "Thăng Cấp!" }
        // He stands beside the number that he has reached.
        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 900; height: 390
            Item { objectName: "Shine"; x: 250; y: 210 }
            Hero { objectName: "Hero"; x: 250; y: 370; scale: 1.6 }
            Row {
                x: 640 - width / 2
                spacing: 16
                Label { text: "Từ cấp"; font.pixelSize: 36 }
                Label { objectName: "OldLevel"; font { pixelSize: 36; bold: true } }
            }
            Headline { id: level; objectName: "NewLevel"; x: 430; y: 40; width: 420; height: 270; Entrance { item: level; after: 160; from: 3 } }
        }
        Lacquer {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 1000; height: gains.height + 50
            Column {
                id: gains
                y: 28; width: parent.width
                spacing: 6
                StatChange { anchors.horizontalCenter: parent.horizontalCenter; text: "Thể lực"; LanguageSetting on text { textId: 1916 } valueName: "OldEnergy"; nextName: "NewEnergy" }
                StatChange { anchors.horizontalCenter: parent.horizontalCenter; text: "Tinh lực"; LanguageSetting on text { textId: 1915 } valueName: "OldVigor"; nextName: "NewVigor" }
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
        }
        PushButton { objectName: "BtnClose"; leadsOut: true; anchors.horizontalCenter: parent.horizontalCenter; text: "Tiếp Tục" }
    }
}
