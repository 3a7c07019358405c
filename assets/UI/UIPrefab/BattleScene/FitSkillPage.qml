import QtQuick
import Engine
import Look

// The moment of a joint skill: its heroes before a band across the screen. It cuts in, for fading the whole
// screen would cost frames.
Item {
    id: page
    property bool foe
    width: Scene.width; height: Scene.height
    Item {
        objectName: "Panel"
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: "#12081c"; opacity: .6 }
        Item {
            objectName: "Band"
            width: parent.width; height: 560; y: (parent.height - height) / 2
            CutBand { anchors.centerIn: parent; foe: page.foe; deep: page.foe ? "#3a0a58" : "#6a0e0a"; bright: page.foe ? "#7a24a8" : "#b82a1a" }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                layoutDirection: page.foe ? Qt.RightToLeft : Qt.LeftToRight
                CellGrid {
                    objectName: "Heroes"
                    cellWidth: 260; cellHeight: 560
                    Item { Item { objectName: "Place"; x: 130; y: 610; scale: 2.2 } }
                }
                CutName { objectName: "Name"; foe: page.foe; width: 900; height: 560 }
            }
        }
    }
}
