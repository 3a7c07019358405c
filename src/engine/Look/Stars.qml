import QtQuick
// How many stars of how many.
Label {
    property int value
    property int maximum: 5
    readonly property int shown: Math.max(0, Math.min(value, maximum))
    text: "[star]" + "★".repeat(shown) + "[-][6b5a48]" + "★".repeat(maximum - shown) + "[-]"
    font.pixelSize: 32
    style: Text.Outline; styleColor: "#40200a"
}
