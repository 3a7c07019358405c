import QtQuick
import Engine

Item { objectName: "BattleMain"; width: Scene.width; height: Scene.height }
