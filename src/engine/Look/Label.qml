import QtQuick
import Engine
// A text with the game's colour markup. Its own size fits the text; a `width` of its own wraps it, and with
// `shrink` a long text gets smaller instead.
Text {
    property string markup: ""
    property bool shrink
    textFormat: Text.PlainText
    color: Theme.text
    font.pixelSize: 27
    wrapMode: shrink ? Text.NoWrap : Text.Wrap
    fontSizeMode: shrink ? Text.Fit : Text.FixedSize
    minimumPixelSize: 16
}
