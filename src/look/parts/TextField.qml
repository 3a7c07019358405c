import QtQuick
import Engine
// A line to write in.
Surface {
    id: field
    property alias input: input
    property alias text: input.text
    property alias placeholder: hint.text
    property alias maximum: input.maximumLength
    property bool password
    property bool digits  // nothing but digits
    surface: input.activeFocus ? "well-on" : "well"
    width: 480; height: 76
    TextInput {
        id: input
        anchors { fill: parent; leftMargin: 22; rightMargin: 22 }
        clip: true
        verticalAlignment: TextInput.AlignVCenter
        color: Theme.text
        selectionColor: Theme.gold
        font.pixelSize: 30
        selectByMouse: true
        echoMode: field.password ? TextInput.Password : TextInput.Normal
        inputMethodHints: field.password ? Qt.ImhSensitiveData | Qt.ImhNoPredictiveText : field.digits ? Qt.ImhDigitsOnly : Qt.ImhNone
        validator: field.digits ? onlyDigits : null
        onTextEdited: Scene.changed(field)
        onAccepted: Scene.submitted(field)
        onActiveFocusChanged: Scene.selected(field, activeFocus)
        Keys.onPressed: event => { Scene.typed(field, event.key); event.accepted = false }
    }
    RegularExpressionValidator { id: onlyDigits; regularExpression: /\d*/ }
    Label { id: hint; visible: !input.text && !input.preeditText; anchors { fill: input } verticalAlignment: Text.AlignVCenter; color: Theme.faintText }
}
