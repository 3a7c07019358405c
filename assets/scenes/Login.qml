import QtQuick
import Engine
import Look

// The first pages stand before one landscape, which stays while they change.
Item {
    objectName: "LoginMain"
    width: Scene.width; height: Scene.height
    Texture { anchors.fill: parent; sprite: "gate" }
}
