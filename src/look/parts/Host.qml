import QtQuick
// An `EmptyTip` that somebody says, where there is room for him.
Item {
    id: host
    property alias model: hero.model
    property alias nobody: tip.nobody
    property alias refused: tip.refused
    anchors.fill: parent
    enabled: refused
    EmptyTip { id: tip; visible: false }
    Hero {
        id: hero
        x: parent.width - 130 * scale; y: parent.height - 30 * scale
        scale: Math.min(1.45, host.height / 310); flip: true
    }
    Bubble {
        mine: true
        x: hero.x - 100 * hero.scale - width; y: hero.y - 190 * hero.scale
        widest: 500
        text: tip.text
    }
}
