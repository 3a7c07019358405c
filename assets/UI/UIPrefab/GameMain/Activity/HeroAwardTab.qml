import QtQuick
import Look

// Awards, and a hero who recommends them.
Item {
    anchors.fill: parent
    Surface {
        surface: "well"
        width: 280; height: parent.height
        Texture { anchors { fill: parent; margins: 8 } sprite: "dawn" }
        Hero { objectName: "Hero"; x: parent.width / 2; y: parent.height * .68; scale: 1.4 }
    }
    Item {
        anchors { fill: parent; leftMargin: 290 }
        AwardTab {}
    }
}
