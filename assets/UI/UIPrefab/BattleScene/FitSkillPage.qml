import QtQuick
import Engine
import Look

// The moment of a joint skill: nothing is greater. Its heroes fill the screen, one after the other, and its name strikes
// before them. It hides the field, which then costs nothing.
Item {
    id: page
    property bool foe
    width: Scene.width; height: Scene.height
    Item {
        objectName: "Panel"
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: page.foe ? "#2c0a46" : "#5a0c0a" }
        CutBand {
            objectName: "Band"
            anchors.centerIn: parent
            height: 720; foe: page.foe
            deep: page.foe ? "#4a1470" : "#8a1810"; bright: page.foe ? "#a050d8" : "#f06a20"
        }
        CellGrid {
            id: heroes
            objectName: "Heroes"
            anchors.horizontalCenter: parent.horizontalCenter
            cellWidth: Math.min(620, (page.width - 160) / Math.max(1, count)); cellHeight: page.height
            Item { Item { objectName: "Place"; x: heroes.cellWidth / 2; y: page.height + 40; scale: page.height / 270 } }
        }
        Rectangle {
            objectName: "Name"
            property alias text: name.text
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 70 }
            width: page.width * 1.2; height: 250; rotation: page.foe ? 4 : -4
            color: "#d0200408"
            border { width: 6; color: "#ffe9a8" }
            Headline { id: name; anchors.centerIn: parent; width: 1760; height: 320 }
        }
    }
}
