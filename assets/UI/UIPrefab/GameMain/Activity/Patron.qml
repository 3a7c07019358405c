import QtQuick
import Look

// Who recommends what stands beside him.
Surface {
    surface: "well"
    width: 280; height: parent.height
    Texture {
        anchors { fill: parent; margins: 8 }
        sprite: "orchard"
        Hero { objectName: "Hero"; x: parent.width / 2; y: parent.height * .76; scale: 1.2 }
    }
}
