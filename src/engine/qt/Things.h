#pragma once
#include "engine/qt/Ink.h"

// Draws a thing by a few words, such as "blue stone", in its own box of 100 x 100. assets/look/things.txt has
// them all.
void drawThing(Ink& ink, const QString& words);
// What it takes up of that box, or beyond it. Null when it isn't there, or a part of it.
QRectF sizeOfThing(const QString& words);
