import QtQuick
import Engine
import Look

// Fighters stand on a field of 1920 x 1080, in the middle of whatever screen it is.
Item {
    objectName: "BattleMain"
    width: Scene.width; height: Scene.height
    component Field: Item {
        x: (Scene.width - width) / 2; y: (Scene.height - height) * .6
        width: 1920; height: 1080
    }
    Item {
        objectName: "View"  // it moves in for a great moment
        width: parent.width; height: parent.height
        Item {
            objectName: "Earth"  // it shakes
            width: parent.width; height: parent.height
            Texture { objectName: "Ground"; anchors { fill: parent; margins: -40; leftMargin: -100; rightMargin: -100 } sprite: "Battle" }
            Field {
                id: field
                objectName: "Field"
                // Before all but those whom a great moment concerns, and before it that moment's lights.
                Rectangle { objectName: "Dusk"; z: 2000; x: -field.x - 100; y: -field.y - 40; width: Scene.width + 200; height: Scene.height + 80; opacity: 0; property color tint: "black"; color: tint }
                Item {
                    id: lights
                    property bool flip
                    objectName: "Lights"
                    z: 2001; width: parent.width; height: parent.height
                    transform: Scale { origin.x: lights.width / 2; xScale: lights.flip ? -1 : 1 }
                }
            }
        }
        Field { objectName: "HPPanel"; property bool dark }
        Field { Item { objectName: "Flights" } }
    }
    Page {
        objectName: "BattleMainPage"
        modal: false
        Surface {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 58; surface: "pill"; width: 250; height: 52  // below the tips
            Label { objectName: "Round"; anchors.centerIn: parent; color: Theme.goldText; font { pixelSize: 32; bold: true } }
        }
        Tag { objectName: "OwnName"; anchors { right: parent.horizontalCenter; rightMargin: 155 } y: 12; color: Theme.good; font { pixelSize: 32; bold: true } }
        Tag { objectName: "RivalName"; anchors { left: parent.horizontalCenter; leftMargin: 155 } y: 12; color: Theme.bad; font { pixelSize: 32; bold: true } }
        Row {
            objectName: "CardCashSkills"
            anchors { left: parent.left; bottom: parent.bottom; margins: 18 }
            spacing: 18
        }
        Row {
            anchors { right: parent.right; bottom: parent.bottom; margins: 18 }
            spacing: 18
            PushButton { objectName: "BtnSpeed"; style: "jade"; width: 130 }
            PushButton { objectName: "BtnSkip"; style: "quiet"; text: "Bỏ Qua" }
        }
    }
    Item { objectName: "Cuts"; z: 1 }
}
