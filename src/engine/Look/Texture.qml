import Engine
// A landscape behind things: "dusk", "night", "dawn" or "war"; any other name has one of its own.
Painting {
    property string sprite: "dusk"
    source: "scenery/" + sprite
}
