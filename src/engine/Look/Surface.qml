import Engine
// What things stand on, by name: drawn once for each size.
Painting {
    property string surface
    source: "surface/" + surface
}
