import QtQuick
import Engine
import Look

// The moment of a joint skill: its heroes on a band across the screen. It cuts in, for fading the whole screen
// would cost frames.
Item {
    id: page
    property bool foe
    readonly property color tone: foe ? "#6a1c8a" : "#b03018"
    width: Scene.width; height: Scene.height
    // They are drawn anew in each frame in which something moves there, and an outline would draw them five times.
    component Letters: Label {
        width: Math.min(760, page.width - heroes.width - 240); height: 340; shrink: true; horizontalAlignment: Text.AlignHCenter
        font { pixelSize: 92; bold: true; italic: true }
    }
    Item {
        objectName: "Panel"
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: "black"; opacity: .5 }
        Item {
            objectName: "Band"
            width: parent.width; height: 340; y: (parent.height - height) / 2
            Rectangle {
                anchors.fill: parent
                gradient: Gradient {
                    GradientStop { position: 0; color: Qt.darker(page.tone, 3.2) }
                    GradientStop { position: .5; color: page.tone }
                    GradientStop { position: 1; color: Qt.darker(page.tone, 3.2) }
                }
            }
            Repeater {  // the air that they cut
                model: 9
                Rectangle {
                    required property int index
                    x: page.width * (index * .37 % 1 * 1.2 - .2); y: 26 + index * 35
                    width: page.width * (.35 + index * .23 % .4); height: 3 + index * 5 % 9
                    gradient: Gradient {
                        orientation: Gradient.Horizontal
                        GradientStop { position: page.foe ? 1 : 0; color: "#00ffd890" }
                        GradientStop { position: page.foe ? 0 : 1; color: "#70ffd890" }
                    }
                }
            }
            Rectangle { width: parent.width; height: 5; color: Theme.goldText }
            Rectangle { width: parent.width; height: 5; y: parent.height - height; color: Theme.goldText }
            Item {  // they rise out of it
                width: parent.width; height: parent.height + 400; y: -400
                clip: true
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter; y: 400
                    layoutDirection: page.foe ? Qt.RightToLeft : Qt.LeftToRight
                    spacing: 180
                    CellGrid {
                        id: heroes
                        objectName: "Heroes"
                        cellWidth: 270; cellHeight: 340
                        Item { Item { objectName: "Place"; x: 135; y: 460; scale: 2 } }
                    }
                    Item {
                        width: name.width; height: 340
                        Letters { x: 5; y: 5; text: name.text; color: "#3a0d08" }
                        Letters { id: name; objectName: "Name"; color: "#ffe9a8" }
                    }
                }
            }
        }
    }
}
