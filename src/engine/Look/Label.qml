import QtQuick
import Engine
// A text with the game's colour markup. Its own size fits the text; a width wraps it. With `shrink` a long text gets
// smaller instead, and what is longer still has a second line. With `lines` it first has so many.
StyledText {
    property string text
    property bool shrink
    property int lines
    color: Theme.text
    font.pixelSize: 27
    wrapMode: Text.Wrap
    // Handlers, not bindings: there are hundreds of labels on a page.
    onTextChanged: {
        const marked = /[[\u3002\uff01-\uff1f]/.test(text)  // by colours, or by signs for Chinese letters
        textFormat = marked ? Text.StyledText : Text.PlainText
        styled = marked ? Scene.styled(text, Theme) : text
    }
    onLinesChanged: {
        fontSizeMode = Text.VerticalFit
        minimumPixelSize = 18
        textChanged.connect(fit)
        widthChanged.connect(fit)
        Qt.callLater(fit)  // once it is whole
    }
    function fit() {
        height = undefined
        if (lineCount > lines) height = lines * font.pixelSize * 1.4
    }
    onShrinkChanged: {
        fontSizeMode = Text.Fit
        minimumPixelSize = 21
        wrapMode = Qt.binding(() => implicitWidth * minimumPixelSize > width * font.pixelSize ? Text.Wrap : Text.NoWrap)
        lineHeight = Qt.binding(() => wrapMode === Text.Wrap ? .85 : 1)
        verticalAlignment = Text.AlignVCenter
    }
}
