import Engine
// A picture by its name.
Painting {
    property string sprite
    property string tint
    property bool grey
    property real fill: 1  // how much of it shows, from the left
    kind: "sprite"
    subject: !sprite || !(grey || tint || fill < 1) ? sprite : sprite + "?" + [grey ? 1 : 0, fill.toFixed(2), tint]
    side: width > 230 ? 360 : width > 140 ? 256 : width > 80 ? 128 : width > 44 ? 80 : 44
    width: 108; height: width
}
