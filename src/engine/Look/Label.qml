import QtQuick
import Engine
// A text with the game's colour markup. Its own size fits the text; a width wraps it, and with `shrink` a long
// text gets smaller instead.
StyledText {
    property string text
    property bool shrink
    color: Theme.text
    font.pixelSize: 27
    wrapMode: Text.Wrap
    // Handlers, not bindings: there are hundreds of labels on a page.
    onTextChanged: {
        const marked = text.indexOf("[") >= 0
        textFormat = marked ? Text.StyledText : Text.PlainText
        styled = marked ? Scene.styled(text) : text
    }
    onShrinkChanged: {
        wrapMode = Text.NoWrap
        fontSizeMode = Text.Fit
        minimumPixelSize = 21
        elide = Text.ElideRight
        verticalAlignment = Text.AlignVCenter
    }
}
