import Engine
// What things stand on, by name: drawn once for each size.
Painting {
    id: sheet
    property alias surface: sheet.subject
    kind: "surface"
}
