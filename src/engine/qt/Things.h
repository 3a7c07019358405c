#pragma once
#include "engine/qt/Ink.h"

// Draws a thing that no emoji shows as it looked in those days, in a box of 100 x 100: "chest", "openChest",
// "armour", "helmet", "belt", "halberd", "ingot" or "coin".
void drawThing(Ink& ink, const QString& name, const QColor& colour);
