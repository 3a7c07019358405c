import QtQuick
import Engine

Item { objectName: "GameMain"; width: Scene.width; height: Scene.height }
