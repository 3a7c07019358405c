import QtQuick
import Engine
// A text with the game's colour markup. Its own size fits the text; a width wraps it. With `shrink` a long text gets
// smaller and narrower instead, and what is longer still has a second line. With `lines` it first has so many.
// Its letters suit what it stands on: the surface or the landscape that it is inside of, or else the picture behind.
StyledText {
    id: label
    property string text
    property bool shrink
    property int lines
    property color color: Theme.text
    property int ground: Scene.under(parent)?.ground ?? Painting.Picture
    property bool inPlace  // asking for its ground any earlier would fix a wrong one
    property Item edge
    ink: ground === Painting.Paper ? color : Theme.light(color)
    font.pixelSize: 27
    wrapMode: Text.Wrap
    // Handlers, not bindings: there are hundreds of labels on a page.
    onGroundChanged: {
        if (ground === Painting.Picture && !edge) {
            edge = Theme.edge.createObject(label, { label: label })
            style = Text.Outline
            styleColor = edge.color
            font.bold = true  // thin strokes drown in it
        }
        inPlace = true
        if (text) textChanged()
    }
    onTextChanged: {
        if (!inPlace) return
        const marked = /[[\u3002\uff01-\uff1f]/.test(text)  // by colours, or by signs for Chinese letters
        textFormat = marked ? Text.StyledText : Text.PlainText
        const tie = marked ? "&nbsp;" : "\u00a0"  // no line ends with a dash, or begins with what is gained
        styled = (marked ? Scene.styled(text, ground === Painting.Paper ? Theme : Theme.lit) : text)
            .replace(/ - /g, " -\u2060" + tie).replace(/ (?=\+\d)/g, tie)
    }
    onShrinkChanged: {
        verticalAlignment = Text.AlignVCenter
        wrapMode = Text.NoWrap
        follow(shorten, Text.Fit)
    }
    onLinesChanged: follow(fit, Text.VerticalFit)
    function follow(make, mode) {
        fontSizeMode = mode
        minimumPixelSize = Theme.smallest
        textChanged.connect(make)
        widthChanged.connect(make)
        Qt.callLater(make)  // once it is whole
    }
    function shorten() {
        if (!text || width <= 0) return
        if (wrapMode !== Text.NoWrap) wrapMode = Text.NoWrap
        const room = width * font.pixelSize / (implicitWidth * minimumPixelSize)
        if (room < .78) wrapMode = Text.Wrap
        lineHeight = room < .78 ? .85 : 1
        const narrow = room < .78 || room > 1 ? 1 : room
        if (narrow < 1 && !transform.length) transform = [Theme.narrow.createObject(label, { label: label })]
        if (transform.length) transform[0].xScale = narrow
    }
    function fit() {
        height = undefined
        if (lineCount > lines) height = lines * font.pixelSize * 1.4
        if (contentHeight > height) height = contentHeight  // rather than letters that nobody can read
    }
}
