import QtQuick
import Engine
// How many: from `minimum` to `maximum`. A maximum below the minimum is none.
Item {
    id: stepper
    property int value: 1
    property int minimum: 1
    property int maximum
    property int wanted  // what the player asked for last, which may be more or less
    width: row.width; height: row.height
    function add(step) {
        wanted = value + step
        value = Math.max(minimum, maximum < minimum ? wanted : Math.min(maximum, wanted))
        Scene.changed(stepper)
    }
    component Step: PushButton {
        required property int step
        objectName: text
        width: 96
        style: "quiet"
        text: (step > 0 ? "+" : "−") + Math.abs(step)
        onClicked: stepper.add(step)
    }
    Row {
        id: row
        spacing: 12
        Step { step: -10 }
        Step { step: -1 }
        Surface {
            surface: "well"
            width: 160; height: 80
            Label { anchors.centerIn: parent; text: stepper.value; font { pixelSize: 34; bold: true } }
        }
        Step { step: 1 }
        Step { step: 10 }
    }
}
