// The way out in the corner of a panel.
PushButton {
    x: parent.width - 60; y: -32
    width: 84
    style: "quiet"
    text: "✕"
    leadsOut: true
}
