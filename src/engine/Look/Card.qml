// The piece of paper that one entry of a list stands on.
Surface { surface: "card" }
