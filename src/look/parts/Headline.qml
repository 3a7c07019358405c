// A few words for a great moment, in letters of gold, or of iron where there is nothing to celebrate.
Surface {
    property string text
    property bool golden: true
    surface: (golden ? "golden-" : "iron-") + text
    width: 900; height: 150
}
