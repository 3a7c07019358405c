import QtQuick
import Look
import Engine

Page {
    Grid {
        columns: 4
        Repeater {
            model: ["town", "summit", "heights", "stars", "Tex_Checkpoint_1", "Tex_Checkpoint_2", "Tex_Checkpoint_3", "Tex_Checkpoint_4"]
            Texture {
                required property string modelData
                width: Scene.width / 4; height: Scene.height / 4
                sprite: modelData
            }
        }
    }
    Flow {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 30 }
        spacing: 20
        Repeater {
            model: ["lacquer", "card", "well", "well-on", "title", "pill", "band", "bubble", "tab", "tab-on", "gold", "gold-down", "jade", "jade-down", "quiet", "quiet-down", "off"]
            Surface {
                required property string modelData
                surface: modelData
                width: 300; height: 80
                Label { anchors.centerIn: parent; text: modelData }
            }
        }
        Repeater {
            model: ["medal", "ring", "dot", Theme.quality[3]]
            Surface { required property string modelData; surface: modelData; width: 100; height: 100 }
        }
    }
}
