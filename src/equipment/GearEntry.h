#pragma once
#include "core/ui/UIPart.h"

struct EquipPoolDT;
struct TreasurePoolDT;

// Fills a `GearEntry`: what a piece does for its wearer, and who that is.
void f_ShowGear(UIPart& cell, const EquipPoolDT& piece);
void f_ShowGear(UIPart& cell, const TreasurePoolDT& treasure);
// The stars of a piece, where it can have some.
void f_ShowStars(UIPart& part, const EquipPoolDT& piece);
