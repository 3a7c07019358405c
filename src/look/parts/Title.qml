// The heading of a part of a page.
Label {
    color: Theme.goldText
    font { family: Theme.heading; bold: true; pixelSize: 36 }
}
