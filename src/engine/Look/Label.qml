import QtQuick
import Engine
// A text with the game's colour markup. Its own size fits the text; a width wraps it, and with `shrink` a long
// text gets smaller instead.
StyledText {
    property string text
    property bool shrink
    readonly property bool marked: text.indexOf("[") >= 0
    styled: marked ? Scene.styled(text) : text
    textFormat: marked ? Text.StyledText : Text.PlainText
    color: Theme.text
    font.pixelSize: 27
    wrapMode: shrink ? Text.NoWrap : Text.Wrap
    fontSizeMode: shrink ? Text.Fit : Text.FixedSize
    minimumPixelSize: 21
    elide: shrink ? Text.ElideRight : Text.ElideNone
    verticalAlignment: shrink ? Text.AlignVCenter : Text.AlignTop
}
