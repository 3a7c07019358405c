import QtQuick
import Engine
// A text with the game's colour markup. Its own size fits the text; a width wraps it. With `shrink` a long text gets
// smaller instead, and what is longer still has a second line. With `lines` it first has so many.
// On a dark part, or with a dark edge on a picture, its colour gets light by itself.
StyledText {
    id: label
    property string text
    property bool shrink
    property int lines
    property color color: Theme.text
    property bool lit: style === Text.Outline ? styleColor.hslLightness < .5 : (parent?.dark || parent?.parent?.dark) === true
    ink: lit ? Theme.light(color) : color
    font.pixelSize: 27
    wrapMode: Text.Wrap
    // Handlers, not bindings: there are hundreds of labels on a page.
    onLitChanged: textChanged()
    onStyleChanged: if (label.style === Text.Outline) Qt.createComponent("Edge.qml").createObject(label, { label: label })
    onTextChanged: {
        const marked = /[[\u3002\uff01-\uff1f]/.test(text)  // by colours, or by signs for Chinese letters
        textFormat = marked ? Text.StyledText : Text.PlainText
        const tie = marked ? "&nbsp;" : "\u00a0"  // no line ends with a dash, or begins with what is gained
        styled = (marked ? Scene.styled(text, lit ? Theme.lit : Theme) : text).replace(/ - /g, " -\u2060" + tie).replace(/ (?=\+\d)/g, tie)
    }
    onShrinkChanged: {
        verticalAlignment = Text.AlignVCenter
        follow(shorten, Text.Fit, 21)
    }
    onLinesChanged: follow(fit, Text.VerticalFit, 18)
    function follow(make, mode, smallest) {
        fontSizeMode = mode
        minimumPixelSize = smallest
        textChanged.connect(make)
        widthChanged.connect(make)
        Qt.callLater(make)  // once it is whole
    }
    function shorten() {
        wrapMode = Text.NoWrap
        if (implicitWidth * minimumPixelSize > width * font.pixelSize) wrapMode = Text.Wrap
        lineHeight = wrapMode === Text.Wrap ? .85 : 1
    }
    function fit() {
        height = undefined
        if (lineCount > lines) height = lines * font.pixelSize * 1.4
    }
}
