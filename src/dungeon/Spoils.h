#pragma once
#include <string_view>

#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"

// What a victory brings besides its awards, told one after the other over the page where the player is: a
// first victory, pieces for the formation, a rebel who was discovered.

void f_ShowSpoilsOfFight();  // once he is back from it
void f_ShowSpoils(const AwardList& awards, PageCall first = {});
