import QtQuick
// The text behind Label, which takes the names `text` and `color` for what the game gives it.
Text {
    id: line
    property alias styled: line.text
    property alias ink: line.color
}
