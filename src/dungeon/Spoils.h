#pragma once
#include "core/data/ResourceCommonDT.h"

// What a victory brings besides its awards is celebrated: that it is the first one, pieces for the formation,
// a rebel who was discovered.

void f_ShowSpoilsOfFight();  // once he is back from it
void f_ShowSpoils(const AwardList& awards);
