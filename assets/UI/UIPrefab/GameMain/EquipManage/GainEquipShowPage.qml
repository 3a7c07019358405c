import QtQuick
import Engine
import Look

Page {
    lasting: true
    Texture { objectName: "Texture_BG"; anchors.fill: parent; sprite: "omen"; TouchArea { anchors.fill: parent } }
    CellGrid {
        id: places
        readonly property bool isCrowd: count > 2
        objectName: "TenNode"
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: isCrowd ? -50 : -64 }
        lines: Math.min(count, 6); centred: true
        width: implicitWidth; height: implicitHeight
        cellWidth: isCrowd ? 300 : 620; cellHeight: isCrowd ? 440 : 800
        Item {
            id: place
            readonly property int quality: hero.visible ? hero.quality : thing.quality
            readonly property color tone: Theme.bright[Math.min(quality, 7)]
            property real turned  // from its back to its face
            width: places.cellWidth; height: places.cellHeight
            // The rarer, the farther his light reaches.
            Halo { visible: !places.isCrowd && place.turned > .5 && place.quality > 2; anchors.centerIn: parent; width: 400 + 300 * place.quality; tone: place.tone }
            Item { objectName: "Light"; anchors.centerIn: parent; scale: places.isCrowd ? 1.15 : 2.7 }
            Item {
                id: sheet
                anchors.centerIn: parent
                width: places.isCrowd ? 276 : 500; height: places.isCrowd ? 404 : 740
                transform: Scale { origin.x: sheet.width / 2; xScale: Math.abs(Math.cos(Math.PI * place.turned)) }
                // They are dealt, and who is rare can hardly wait.
                Entrance { item: sheet; after: place.x / 8 + place.y / 2; from: .2 }
                SequentialAnimation on rotation {
                    running: sheet.visible && !card.visible && place.quality > 3
                    loops: Animation.Infinite
                    alwaysRunToEnd: true
                    NumberAnimation { to: 0; duration: 420 }
                    NumberAnimation { to: place.quality - 2; duration: 45 }
                    NumberAnimation { to: 2 - place.quality; duration: 90 }
                    NumberAnimation { to: place.quality - 2; duration: 90 }
                    NumberAnimation { to: 0; duration: 45 }
                }
                Surface { anchors.fill: parent; visible: place.turned < .5; surface: "back-" + place.tone }
                Item {
                    id: card
                    objectName: "Card"
                    anchors.fill: parent
                    opacity: place.turned < .5 ? 0 : 1
                    onVisibleChanged: if (!visible) place.turned = 0
                    NumberAnimation { target: place; property: "turned"; running: card.visible; from: 0; to: 1; duration: 320; easing.type: Easing.OutQuad }
                    Surface { anchors.fill: parent; surface: "face-" + place.tone }
                    Hero { id: hero; objectName: "Model"; x: parent.width / 2; y: parent.height - (places.isCrowd ? 106 : 176); scale: places.isCrowd ? 1.1 : 2.2 }
                    ResourceIcon { id: thing; objectName: "Equip"; anchors { centerIn: parent; verticalCenterOffset: -40 } width: 400; named: false; framed: false }
                    Column {
                        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: places.isCrowd ? 16 : 34 }
                        Label { objectName: "Name"; anchors.horizontalCenter: parent.horizontalCenter; font { pixelSize: places.isCrowd ? 32 : 54; bold: true } }
                        Label { objectName: "influence"; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter; width: sheet.width - 30; shrink: true; horizontalAlignment: Text.AlignHCenter; font.pixelSize: places.isCrowd ? 27 : 32 }
                        Label { objectName: "GoodsNum"; visible: text !== ""; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.star; font { pixelSize: 46; bold: true } }
                    }
                }
            }
        }
    }
    Item {
        objectName: "ObjShowLater"
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 190
        Label { objectName: "TipColor"; visible: recruit.visible; anchors { horizontalCenter: parent.horizontalCenter; bottom: ways.top; bottomMargin: 14 } font.pixelSize: 30 }
        Row {
            id: ways
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 36 }
            spacing: 50
            PushButton { objectName: "Btn_Exit"; text: "Quay Lại"; style: "quiet" }
            Row {
                id: recruit
                objectName: "Recruit"
                spacing: 24
                PushButton { objectName: "Btn_Again"; text: "Chiêu Mộ Tiếp" }
                CostRow { objectName: "Money"; anchors.verticalCenter: parent.verticalCenter }
            }
        }
    }
}
