import Engine
// What lies behind things: a place, which is "town", "market", "forge", "yard", "camp", "village", "blossoms", "ring",
// "teahouse", "road", "study", "gate" or a battlefield, or a landscape: "dusk", "night", "day" or "war". Any other name has a
// landscape of its own.
Painting {
    property string sprite: "day"
    source: "scenery/" + sprite
}
