// The heading of a part of a page.
Label {
    color: Theme.goldText
    font { pixelSize: 34; bold: true }
}
