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
        property real hand  // where it points, in turns
        property int skipped  // the number of a sector that stays dark
        readonly property int pointed: Math.round(hand * sectors) % sectors
        anchors { left: parent.left; leftMargin: 10; verticalCenter: parent.verticalCenter }
        width: 780; height: width
        Surface { anchors.fill: parent; surface: "wheel-" + page.sectors }
        Repeater {
            model: page.sectors
            Item {
                readonly property bool lit: index === wheel.pointed && index + 1 !== wheel.skipped
                anchors.centerIn: parent
                rotation: index * 360 / page.sectors
                Surface { visible: lit; x: -width / 2; y: -height; width: 330; height: wheel.width / 2; surface: "sector-" + page.sectors }
                Loader {
                    readonly property int number: index + 1
                    x: -width / 2; y: -266 - height / 2
                    rotation: -parent.rotation
                    sourceComponent: page.sector
                }
            }
        }
        Item {
            anchors.centerIn: parent
            rotation: wheel.hand * 360
            Surface { x: -50; y: -204; width: 100; height: 140; surface: "pointer" }
        }
        Surface {
            anchors.centerIn: parent
            width: 230; height: width
            surface: "hub"
            Picture { id: hub; anchors.centerIn: parent; sprite: "Icon_Sycee"; width: 100 }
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
