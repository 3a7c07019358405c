import QtQuick
import Engine
// How many stars of how many.
Label {
    property int value
    property int maximum: 5
    readonly property int shown: Math.max(0, Math.min(value, maximum))
    text: "[star]" + "★".repeat(shown) + "[-][6b5a48]" + "★".repeat(maximum - shown) + "[-]"
    font.pixelSize: 32
    ground: Painting.Picture  // gold shines before its dark edge alone
}
