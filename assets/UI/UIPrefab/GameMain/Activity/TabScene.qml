import QtQuick
import Engine
import Look

// A landscape in which two heroes stand around what a tab is about.
Surface {
    id: scene
    default property alias things: land.data
    property alias land: land.sprite
    property alias sprite: picture.sprite
    property var heroes: ["", ""]  // models
    surface: "well"
    width: parent.width; height: 410
    Texture {
        id: land
        anchors { fill: parent; margins: 8 }
        Hero { x: parent.width * .2; y: parent.height - 46; scale: 1.5; model: scene.heroes[0] }
        Hero { x: parent.width * .8; y: parent.height - 46; scale: 1.5; flip: true; model: scene.heroes[1] }
        Picture {
            id: picture
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 32 }
            width: 270
            scale: 1 + .05 * Scene.swell
        }
    }
}
