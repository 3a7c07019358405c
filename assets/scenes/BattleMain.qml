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
        objectName: "Earth"  // it shakes
        width: parent.width; height: parent.height
        Texture { objectName: "Ground"; anchors { fill: parent; margins: -18 } sprite: "Battle" }
        Field { objectName: "Field" }
    }
    Field { objectName: "HPPanel" }
    Field {
        Item { objectName: "Flights" }
        Text {
            id: skill
            objectName: "SkillName"
            opacity: 0
            transform: Translate { x: -skill.width / 2 }
            color: "#ffe9a8"
            font { pixelSize: 50; bold: true; italic: true } style: Text.Outline; styleColor: "#7a1c10"
        }
    }
    Page {
        objectName: "BattleMainPage"
        modal: false
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 22 }
            spacing: 26
            Label { objectName: "OwnName"; width: 420; horizontalAlignment: Text.AlignRight; shrink: true; height: 60; color: Theme.good; font { pixelSize: 34; bold: true } style: Text.Outline; styleColor: "#24120e" }
            Surface {
                surface: "pill"; width: 250; height: 60
                Label { objectName: "Round"; anchors.centerIn: parent; color: Theme.goldText; font { pixelSize: 32; bold: true } }
            }
            Label { objectName: "RivalName"; width: 420; shrink: true; height: 60; color: Theme.bad; font { pixelSize: 34; bold: true } style: Text.Outline; styleColor: "#24120e" }
        }
        Row {
            objectName: "CardCashSkills"
            anchors { left: parent.left; bottom: parent.bottom; margins: 24 }
            spacing: 18
        }
        Row {
            anchors { right: parent.right; bottom: parent.bottom; margins: 24 }
            spacing: 18
            PushButton { objectName: "BtnSpeed"; style: "jade"; width: 130 }
            PushButton { objectName: "BtnSkip"; style: "quiet"; text: "Bỏ Qua" }
        }
    }
}
