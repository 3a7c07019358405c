import QtQuick
import Engine

Item { objectName: "CommonUI"; width: Scene.width; height: Scene.height; z: 1 }
