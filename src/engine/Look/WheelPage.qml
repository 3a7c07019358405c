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
    Item {
        id: wheel
        objectName: "Wheel"
        property alias sectors: page.sectors
        property real hand  // where it points, in turns
        property int skipped  // the number of a sector that stays dark
        readonly property int pointed: Math.round(hand * sectors) % sectors
        anchors { left: parent.left; leftMargin: 10; verticalCenter: parent.verticalCenter }
        width: 780; height: width
        Rectangle {
            anchors.fill: parent
            radius: width / 2
            border { width: 12; color: Theme.gold }
            gradient: Gradient {
                GradientStop { position: 0; color: "#7c2b25" }
                GradientStop { position: 1; color: "#3a1416" }
            }
        }
        Repeater {
            model: page.sectors
            Item {
                readonly property bool lit: index === wheel.pointed && index + 1 !== wheel.skipped
                anchors.centerIn: parent
                rotation: index * 360 / page.sectors
                Rectangle { x: -1.5; y: -378; width: 3; height: 378; color: Theme.gold; opacity: .45; transform: Rotation { origin { x: 1.5; y: 378 } angle: 180 / page.sectors } }
                Item {
                    y: -286
                    Rectangle { anchors.centerIn: parent; width: 168; height: width; radius: width / 2; color: "#50ffd985"; border { width: 4; color: Theme.goldText } visible: lit }
                    Loader {
                        readonly property int number: index + 1
                        anchors.centerIn: parent
                        rotation: -parent.parent.rotation
                        sourceComponent: page.sector
                    }
                }
            }
        }
        Item {
            anchors.centerIn: parent
            width: 60; height: 400
            rotation: wheel.hand * 360
            Rectangle { x: 22; y: 40; width: 16; height: 160; color: Theme.goldText }
            Rectangle { x: 9; y: 14; width: 42; height: 42; rotation: 45; color: Theme.goldText }
        }
        Rectangle {
            anchors.centerIn: parent
            width: 170; height: width; radius: width / 2
            color: "#2a0f11"; border { width: 6; color: Theme.gold }
            Picture { id: hub; anchors.centerIn: parent; sprite: "Icon_Sycee"; width: 96 }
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
