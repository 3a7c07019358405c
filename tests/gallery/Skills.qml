import QtQuick
import Look
// What fills the battlefield with a great skill, above each other early and late.
Page {
    Texture { anchors.fill: parent; sprite: "Battle3" }
    Rectangle { anchors.fill: parent; color: "#12081c"; opacity: .78 }
    Repeater {
        model: ["swing", "thrust", "guard", "shoot", "cast", "fire", "frost", "thunder", "poison", "shadow", "wind", "heal", "gather", "fire/impact"]
        Item {
            required property string modelData
            required property int index
            x: 20 + index % 7 * 272; y: 20 + Math.floor(index / 7) * 530
            Repeater {
                model: 2
                Item {
                    required property int index
                    y: index * 260; width: 256; height: 244; clip: true
                    Item {
                        property string effect: parent.parent.modelData + (parent.parent.index < 12 ? "/field" : "")
                        property real moment: parent.index ? .45 : .15
                        objectName: effect + parent.index
                        x: -52; y: 10; width: 360; height: 300; scale: .22
                    }
                }
            }
        }
    }
}
