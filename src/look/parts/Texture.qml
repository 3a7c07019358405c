import Engine
// What lies behind things: the place of an area, such as "town", "market" or "summit", the land of a chapter or a
// battlefield. All that there are stand in Places.cpp and beside it; any other name has one of the lands.
Landscape { sprite: "town" }
