import QtQuick
import Engine
// How many: from `minimum` to `maximum`, stepped or typed. A maximum below the minimum is none.
Item {
    id: stepper
    property int value: 1
    property int minimum: 1
    property int maximum
    property int wanted  // what the player asked for last, which may be more or less
    width: row.width; height: row.height
    onMinimumChanged: value = limited(value)
    onMaximumChanged: value = limited(value)
    function limited(count) {
        return Math.max(minimum, maximum < minimum ? count : Math.min(maximum, count))
    }
    function ask(count) {
        wanted = Math.min(count, 0x7fffffff)
        value = limited(wanted)
        Scene.changed(stepper)
    }
    component Step: PushButton {
        required property int step
        objectName: text
        width: 96
        style: "quiet"
        text: (step > 0 ? "+" : "−") + Math.abs(step)
        onClicked: stepper.ask(stepper.value + step)
    }
    Row {
        id: row
        spacing: 12
        Step { step: -10 }
        Step { step: -1 }
        TextField {
            id: field
            objectName: "Field"
            width: 160; height: 80
            digits: true
            input {
                horizontalAlignment: TextInput.AlignHCenter
                font { pixelSize: 34; bold: true }
                onAccepted: field.input.focus = false
                onActiveFocusChanged: if (field.input.activeFocus) Qt.callLater(field.input.selectAll)
                // Too much is put right at once. Too little may be the beginning of a number.
                onTextEdited: {
                    stepper.ask(Number(field.text))
                    if (stepper.wanted > stepper.value) field.text = stepper.value
                }
            }
            Binding {
                target: field; property: "text"; value: stepper.value
                when: !field.input.activeFocus
                restoreMode: Binding.RestoreNone
            }
        }
        Step { step: 1 }
        Step { step: 10 }
    }
}
