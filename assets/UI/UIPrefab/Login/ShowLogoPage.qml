import QtQuick
import Engine
import Look

Page {
    Logo {}
    // Known to those who look for faults: touched in the right order, they switch the log on and off.
    Repeater {
        model: 4
        Item {
            objectName: "LogPWBtn" + (index + 1)
            width: 200; height: 200
            x: index % 2 ? Scene.width - width : 0
            y: index > 1 ? Scene.height - height : 0
        }
    }
}
