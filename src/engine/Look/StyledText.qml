import QtQuick
// The text behind Label, which takes the name `text` for what the game gives it.
Text {
    id: line
    property alias styled: line.text
}
