// Something that can be chosen stands in it; it is lit when it is `checked`.
Surface {
    property bool checked
    surface: checked ? "well-on" : "well"
}
