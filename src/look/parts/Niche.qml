import QtQuick
// Where somebody or something stands large, in the light of the colour of his `quality`.
Surface {
    property int quality
    surface: "niche-" + (quality > 1 ? Theme.bright[quality] : "#e0b878")
}
