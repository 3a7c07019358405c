#pragma once
#include "core/data/ResourceCommonDT.h"

// What a victory brings besides its awards is celebrated: that it is the first one, pieces for the formation,
// a rebel who was discovered.

void f_ShowSpoilsOfFight();  // once he is back from it

// He fights for a first victory there. Whatever becomes of the answer and of his game, he is told of it once,
// with what he hasn't heard yet of its story.
void f_AwaitFirstWin(int tollgate);
void f_TellFirstWin();
// The story begins with a dream. Who hasn't heard its end, for he left the game in it, has it again.
bool f_IsDreamAwaited();

void f_ShowSpoils(const AwardList& awards);
