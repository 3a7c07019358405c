#pragma once
#include "engine/qt/Cels.h"

// What effects are made of, in that colour: "Glow", "Ring", "Spark", "Star", "Rays", "Slash", "Gleam",
// "Bolt", "Flame", "Shard", "Arrow", "Puff" or "Petal", and drawn as the heroes are, to be seen large:
// "Blaze", "Arc", "Fork", "Crag", "Beam", "Lance", "Pow", "Dart" or "Focus". What has a direction points to
// the right.
Cels::Picture paintLight(const std::string& name, const QColor& colour);

// Has it drawn beside the game, for the first time takes a moment.
void prepareLight(const std::string& name, const QColor& colour);

// A number that jumps out of the picture.
Cels::Picture paintNumber(const QString& text, const QColor& light, const QColor& deep);
