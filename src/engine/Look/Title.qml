// The heading of a part of a page.
Label {
    color: Theme.goldText
    font { family: "League Spartan"; bold: true; pixelSize: 36 }
}
