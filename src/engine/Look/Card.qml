// The piece of lacquer that one entry of a list stands on.
Surface { surface: "card" }
