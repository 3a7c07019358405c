import QtQuick
import Engine
import Look

// It is dark. For the greatest, lightning strikes. Light falls from the sky, he lands in it, his name strikes, and then
// there is time to read. For who is in a hurry he stands there at once.
Page {
    id: page
    readonly property bool great: hero.quality > 5
    readonly property int wait: great && !scene.hurried ? 650 : 0
    readonly property int landing: wait + (scene.hurried ? 0 : 560)
    readonly property real ground: height - 190
    lasting: true
    soft: false
    Texture { objectName: "Texture_BG"; anchors { fill: parent; topMargin: -30; bottomMargin: -30 } transform: quake; TouchArea { anchors.fill: parent } }
    Item {
        id: scene
        property bool hurried
        objectName: "Scene"
        anchors.fill: parent
        transform: Translate { id: quake }
        SequentialAnimation {
            running: scene.visible && page.great
            NumberAnimation { target: quake; property: "y"; to: 0; duration: page.landing }
            NumberAnimation { target: quake; property: "y"; to: 30; duration: 40 }
            NumberAnimation { target: quake; property: "y"; to: -20; duration: 70 }
            NumberAnimation { target: quake; property: "y"; to: 12; duration: 70 }
            NumberAnimation { target: quake; property: "y"; to: 0; duration: 90 }
        }
        Halo { visible: page.great; x: hero.x - width / 2; y: page.ground - 440 - height / 2; width: 1700; tone: Theme.bright[Math.min(hero.quality, 7)] }
        Rectangle {
            anchors { fill: parent; margins: -30 }
            color: "#0a0618"
            SequentialAnimation on opacity {
                running: scene.visible
                NumberAnimation { from: 1; to: 1; duration: page.wait }
                NumberAnimation { to: 0; duration: (page.landing - page.wait) * .9; easing.type: Easing.InQuad }
            }
        }
        Picture { id: standard; objectName: "Standard"; x: hero.x - 780; y: page.ground - 850; width: 870; side: 720; Entrance { item: standard; after: page.landing + 90; from: .8 } }
        Hero {
            id: hero
            objectName: "Model"
            x: parent.width * .32; scale: 3.2
            SequentialAnimation on y {
                running: scene.visible
                NumberAnimation { from: -100; to: -100; duration: page.wait }
                NumberAnimation { to: page.ground; duration: page.landing - page.wait; easing.type: Easing.InQuad }
            }
        }
        Item { objectName: "Light"; x: hero.x; y: page.ground }
        Rectangle {
            anchors { fill: parent; margins: -30 }
            visible: page.great
            color: "#fff8e0"
            SequentialAnimation on opacity {
                running: scene.visible
                NumberAnimation { from: 0; to: 0; duration: page.landing }
                NumberAnimation { to: .9; duration: 30 }
                NumberAnimation { to: 0; duration: 420 }
            }
        }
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
                Entrance { item: kind; after: page.landing + 640; from: .8 }
            }
            Headline { id: name; objectName: "Label_Name"; width: parent.width; height: 220; Entrance { item: name; after: page.landing + 240; from: 2.6 } }
            Column {
                id: words
                width: parent.width
                spacing: 26
                Label { objectName: "Label_CardDesc"; width: parent.width; font { pixelSize: 36; bold: true } }
                Label { objectName: "Label_Skill"; width: parent.width; font.pixelSize: 29 }
                Entrance { item: words; after: page.landing + 740; from: .95 }
            }
        }
        Label { id: hint; anchors { horizontalCenter: story.horizontalCenter; bottom: parent.bottom; bottomMargin: 40 } text: "Chạm để tiếp tục"; Entrance { item: hint; after: page.landing + 1100; from: .95 } }
    }
}
