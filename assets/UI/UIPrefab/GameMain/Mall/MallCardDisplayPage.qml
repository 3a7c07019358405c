import QtQuick
import Engine
import Look

Page {
    lasting: true
    Texture { objectName: "Texture_BG"; anchors.fill: parent; sprite: "dawn"; TouchArea { anchors.fill: parent } }
    Hero {
        objectName: "Model"
        x: parent.width * .36; y: parent.height - 170; scale: 3.1
        NumberAnimation on scale { from: 3.7; to: 3.1; duration: 420; easing.type: Easing.OutCubic }
    }
    Label {
        objectName: "Label_Name"
        x: 90; anchors.verticalCenter: parent.verticalCenter
        font { pixelSize: 84; bold: true }
        style: Text.Outline; styleColor: "black"
    }
    Lacquer {
        anchors { right: parent.right; rightMargin: 90; verticalCenter: parent.verticalCenter }
        width: 620; height: story.height + 100
        Column {
            id: story
            x: 44; y: 50; width: parent.width - 88
            spacing: 26
            Row {
                spacing: 18
                Repeater {
                    model: ["Sprite_Camp", "Label_CardFightType"]
                    Surface {
                        required property string modelData
                        surface: "pill"; width: label.implicitWidth + 56; height: 56
                        Label { id: label; objectName: modelData; anchors.centerIn: parent; color: Theme.goldText; font.bold: true }
                    }
                }
            }
            Label { objectName: "Label_CardDesc"; width: parent.width; font.pixelSize: 30 }
            Label { objectName: "Label_Skill"; width: parent.width; color: Theme.softText }
        }
    }
    Label { anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 40 } text: "Chạm để tiếp tục"; color: Theme.softText; style: Text.Outline; styleColor: "black" }
}
