import QtQuick
import Engine
// A full page with a wheel of fortune, and what else is to be said beside it. `sector` is what stands in each of the
// `sectors`: it knows its `number`, from 1. Its class derives from the C++ `WheelPage`.
ListPage {
    id: page
    default property alias side: side.data
    property int sectors: 8
    property Component sector
    property alias hub: hub.sprite
    scenery: "blossoms"
    Item {
        id: wheel
        objectName: "Wheel"
        property alias sectors: page.sectors
        property real hand  // how far it has turned: so far along the sectors is the one that stands at the top
        property int skipped  // the number of a sector that stays dark
        readonly property int pointed: Math.round(hand * sectors) % sectors
        readonly property int run: Math.floor(hand * 40) + Math.floor(Scene.time * 1.5)  // of the lamps
        readonly property real toPeg: (hand * sectors + .5) % 1  // 1 when the next one is past the pointer
        anchors { left: parent.left; leftMargin: 10; verticalCenter: parent.verticalCenter; verticalCenterOffset: 10 }
        width: 780; height: width
        Item {
            id: disc
            anchors.fill: parent
            rotation: wheel.hand * 360
            Surface { anchors.fill: parent; surface: "disc-" + page.sectors }
            Repeater {
                model: page.sectors
                Item {
                    readonly property bool lit: index === wheel.pointed && index + 1 !== wheel.skipped
                    anchors.centerIn: parent
                    rotation: -index * 360 / page.sectors
                    Surface { visible: lit; x: -width / 2; y: -height; width: 330; height: wheel.width / 2; surface: "sector-" + page.sectors }
                    Loader {
                        readonly property int number: index + 1
                        x: -width / 2; y: -250 - height / 2
                        rotation: -parent.rotation - disc.rotation  // always upright
                        sourceComponent: page.sector
                    }
                }
            }
        }
        Surface { anchors.fill: parent; surface: "rim" }
        Repeater {
            model: 20
            Surface {
                readonly property real turn: index * Math.PI / 10
                visible: (index - wheel.run % 4 + 4) % 4 < 2
                x: (wheel.width - width) / 2 + 366 * Math.sin(turn); y: (wheel.height - height) / 2 - 366 * Math.cos(turn)
                width: 56; height: width
                surface: "lamp"
            }
        }
        Surface {
            anchors.centerIn: parent
            width: 220; height: width
            surface: "hub"
            Picture { id: hub; anchors.centerIn: parent; sprite: "Icon_Sycee"; width: 96 }
        }
        // Each peg bends it, and lets it snap back.
        Surface {
            anchors.horizontalCenter: parent.horizontalCenter
            y: -36; width: 84; height: 126
            surface: "pointer"
            transform: Rotation {
                origin { x: 42; y: 34 }
                angle: wheel.toPeg < .6 ? 0 : (.6 - wheel.toPeg) * 75
                Behavior on angle { SpringAnimation { spring: 12; damping: .3; epsilon: .2 } }
            }
        }
    }
    Item { id: side; anchors { left: wheel.right; leftMargin: 50; right: parent.right; top: parent.top; bottom: parent.bottom } }
    // Over all of the page while the wheel turns.
    content: Item {
        objectName: "BtnBlackBg"
        anchors.fill: parent
        visible: false
        TouchArea { anchors.fill: parent }
    }
}
