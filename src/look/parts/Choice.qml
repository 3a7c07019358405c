import QtQuick
import Engine
// What is on or off at a touch. Of those with the same `group`, an item with the property `current`, only one
// is on, and a touch can't switch that one off.
Item {
    id: choice
    property bool checked
    property Item group
    opacity: enabled ? 1 : .5
    onCheckedChanged: settle()
    onGroupChanged: settle()
    function settle() {
        if (!group) return
        const before = group.current
        if (checked) group.current = choice
        else if (before === choice) group.current = null
        if (checked && before && before !== choice) before.checked = false
    }
    TouchArea {
        id: touch
        anchors.fill: parent
        onClicked: {
            if (choice.checked && choice.group) return
            choice.checked = !choice.checked
            Scene.changed(choice)
        }
    }
}
