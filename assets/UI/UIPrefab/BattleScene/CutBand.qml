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
    width: Scene.width * 1.3; height: 560
    rotation: foe ? 9 : -9
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {  // with its golden edges, for each large piece costs a frame
            GradientStop { position: 0; color: "#ffe9a8" }
            GradientStop { position: .018; color: "#ffe9a8" }
            GradientStop { position: .019; color: band.deep }
            GradientStop { position: .5; color: band.bright }
            GradientStop { position: .981; color: band.deep }
            GradientStop { position: .982; color: "#ffe9a8" }
            GradientStop { position: 1; color: "#ffe9a8" }
        }
    }
    Repeater {
        model: 9
        Rectangle {
            required property int index
            readonly property real run: (index * .37 + band.moment * (1 + index % 3)) % 1
            x: band.width * 1.3 * (band.foe ? 1 - run : run) - width; y: band.height * (index + .5) / 9
            width: 280 + index * 97 % 220; height: 4 + index * 5 % 13
            color: index % 3 ? "#70ffffff" : "#40240a10"
        }
    }
}
