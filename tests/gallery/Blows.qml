import QtQuick
import Look
// What hits in a battle, each early and late.
Page {
    Texture { anchors.fill: parent; sprite: "Battle3" }
    Repeater {
        model: ["swing", "twin", "thrust", "guard", "shoot", "cast", "fire", "frost", "thunder", "poison", "shadow", "wind", "heal", "camp2"]
        Item {
            required property string modelData
            required property int index
            x: 150 + index % 7 * 270; y: 300 + Math.floor(index / 7) * 500
            Repeater {
                model: 2
                Hero {
                    required property int index
                    property string effect: parent.modelData
                    property real moment: index ? .3 : .14
                    objectName: effect + index
                    x: index * 70 - 35; y: index * 230; model: "14051"
                }
            }
        }
    }
}
