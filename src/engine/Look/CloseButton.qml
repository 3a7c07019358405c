// The way out in the corner of a panel.
PushButton {
    x: parent.width - 130; y: -42
    width: 84
    style: "quiet"
    text: "✕"
}
