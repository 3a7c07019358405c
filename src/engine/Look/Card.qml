// The piece of paper that one entry of a list stands on, with a breath of the colour of the `quality` of what it shows.
Surface {
    property int quality
    surface: quality > 1 ? "card-" + Theme.bright[quality] : "card"
}
