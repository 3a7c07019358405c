// How many stars of how many.
Label {
    property int value
    property int maximum: 5
    text: "[ffd23f]" + "★".repeat(value) + "[-][6b5a48]" + "★".repeat(Math.max(0, maximum - value)) + "[-]"
    font.pixelSize: 32
}
