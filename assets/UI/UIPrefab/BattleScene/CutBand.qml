import QtQuick
import Engine
import Look

// A slanted band across the screen, and the air that rushes by on it.
Item {
    id: band
    property color deep
    property color bright
    property bool foe         // they come from the right
    property real moment: .5  // moves the air
    width: Scene.width * 1.3; height: 540
    rotation: foe ? 9 : -9
    Repeater {
        model: ["#24120e", "#ffe9a8", "#24120e"]  // its edge
        Rectangle {
            required property int index
            required property string modelData
            width: band.width; height: band.height - 2 * y; y: 9 * (index - 3)
            color: modelData
        }
    }
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: band.deep }
            GradientStop { position: .5; color: band.bright }
            GradientStop { position: 1; color: band.deep }
        }
    }
    Repeater {
        model: 7
        Rectangle {
            required property int index
            readonly property real run: (index * .37 + band.moment * (1 + index % 3)) % 1
            x: band.width * 1.3 * (band.foe ? 1 - run : run) - width; y: band.height * (index + .5) / 7
            width: band.width * (.2 + index * .23 % .3); height: 4 + index * 5 % 13
            color: index % 3 ? "#70ffffff" : "#40240a10"
        }
    }
}
