import Engine
// What things stand on, by name: drawn once for each size.
Painting {
    property string surface
    readonly property bool dark: surface === "title" || surface === "medal"  // a Label on it is light
    source: "surface/" + surface
}
