import QtQuick
import Engine
import Look

// Lies on who or what has just grown, with its origin in the middle of that.
Item {
    id: growth
    property real side  // how high that is
    property real rest  // where the words come to rest
    property bool great
    property string words
    property int steps
    property real part  // of them that have been counted
    NumberAnimation on part { to: 1; duration: 700; easing.type: Easing.OutCubic }
    Item {
        parent: growth.parent  // for it shines from behind him
        z: -1; x: growth.x; y: growth.y; scale: growth.scale; opacity: growth.opacity
        Halo { id: halo; visible: growth.great; anchors.centerIn: parent; width: growth.side * 2.2; Entrance { item: halo } }
    }
    Item { objectName: "Light" }
    Label {
        id: gained
        x: -width / 2; y: growth.rest - height / 2 + 60 * (1 - growth.part)
        text: growth.words.replace("%", Math.max(1, Math.round(growth.steps * growth.part)))
        ground: Painting.Picture; color: Theme.star
        // Long ones would reach beyond him.
        font { pixelSize: Math.min(40 + growth.side / 12, 80) * (growth.great ? 1.3 : 1) * Math.min(1, 8 / growth.words.length); bold: true }
        Entrance { item: gained; from: growth.great ? 2.4 : 0 }
    }
}
