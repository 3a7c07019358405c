import QtQuick
// The battlefield as the player's own side sees it, with a spot for each of six heroes; the enemy stands on the right.
// C++ lets them be dragged by `HeroField`.
Texture {
    component Spot: Item {
        property bool checked
        Rectangle {
            x: -130; y: -130; width: 260; height: 260; radius: 130
            transform: Scale { origin.y: 130; yScale: .36 }
            color: checked ? "#90ffd985" : "#50140809"
            border { color: checked ? Theme.goldText : Theme.gold; width: checked ? 8 : 4 }
        }
    }
    width: 1420; height: 714
    sprite: "Battle1"
    Label { x: 446; y: 650; text: "Hàng Sau"; font { pixelSize: 32; bold: true } }
    Label { x: 1016; y: 650; text: "Hàng Trước"; font { pixelSize: 32; bold: true } }
    // In the order of the battlefield: the front row, then the back.
    Repeater {
        model: 6
        Spot {
            required property int index
            objectName: "Spot" + index
            x: (index < 3 ? 1130 : 560) - index % 3 * 130; y: 282 + index % 3 * 196
        }
    }
    Repeater {
        model: 6
        Item {
            required property int index
            objectName: "Role" + index
            Hero { objectName: "Model"; scale: 1.05 }
        }
    }
}
