import QtQuick
import Engine
import Look

// It is dark. Light falls from the sky, he lands in it, his name strikes, and then there is time to read.
Page {
    id: page
    lasting: true
    soft: false
    Texture { id: sky; objectName: "Texture_BG"; anchors.fill: parent; TouchArea { anchors.fill: parent } }
    Rectangle {
        anchors.fill: parent
        color: "#0a0618"
        NumberAnimation on opacity { running: sky.visible; from: 1; to: 0; duration: 500; easing.type: Easing.InQuad }
    }
    Picture { id: standard; objectName: "Standard"; x: hero.x - 780; y: hero.y - 850; width: 870; side: 720; Entrance { item: standard; after: 650; from: .8 } }
    Hero {
        id: hero
        objectName: "Model"
        x: parent.width * .32; y: parent.height - 190; scale: 3.2
        NumberAnimation on y { running: sky.visible; from: -100; to: page.height - 190; duration: 560; easing.type: Easing.InQuad }
    }
    Item { objectName: "Light"; x: hero.x; y: page.height - 190 }
    Column {
        id: story
        anchors { left: parent.left; leftMargin: parent.width * .55; right: parent.right; rightMargin: 90; verticalCenter: parent.verticalCenter; verticalCenterOffset: -40 }
        spacing: 26
        Row {
            id: kind
            spacing: 18
            Repeater {
                model: ["Sprite_Camp", "Label_CardFightType"]
                Surface {
                    required property string modelData
                    visible: label.text !== ""
                    surface: "pill"; width: label.implicitWidth + 56; height: 60
                    Label { id: label; objectName: modelData; anchors.centerIn: parent; color: Theme.star; font { pixelSize: 32; bold: true } }
                }
            }
            Entrance { item: kind; after: 1200; from: .8 }
        }
        Headline { id: name; objectName: "Label_Name"; width: parent.width; height: 220; Entrance { item: name; after: 800; from: 2.6 } }
        Column {
            id: words
            width: parent.width
            spacing: 26
            Label { objectName: "Label_CardDesc"; width: parent.width; font { pixelSize: 36; bold: true } }
            Label { objectName: "Label_Skill"; width: parent.width; font.pixelSize: 29 }
            Entrance { item: words; after: 1300; from: .95 }
        }
    }
    Label { anchors { horizontalCenter: story.horizontalCenter; bottom: parent.bottom; bottomMargin: 40 } text: "Chạm để tiếp tục" }
}
