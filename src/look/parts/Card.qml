import QtQuick
// The piece of paper that one entry of a list stands on, with a breath of the colour of the `quality` of what it shows, or
// of the medal in its `rank`.
Surface {
    property int quality
    property string rank
    readonly property int medal: rank ? ["❶", "❷", "❸"].findIndex(mark => rank.includes(mark)) : -1
    readonly property string tone: medal >= 0 ? ["#ffc830", "#a8bcd4", "#f4bc94"][medal] : quality > 1 ? Theme.bright[quality] : ""
    surface: tone ? "card-" + tone : "card"
}
