import QtQuick
import Look

Page {
    Texture { anchors.fill: parent; sprite: "dusk" }
    Logo { anchors.centerIn: parent }
    // Known to those who look for faults: touched in the right order, they switch the log on and off.
    Repeater {
        model: 4
        Item {
            objectName: "LogPWBtn" + (index + 1)
            width: 200; height: 200
            x: index % 2 ? parent.width - width : 0
            y: index > 1 ? parent.height - height : 0
        }
    }
}
