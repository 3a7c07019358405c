#pragma once
#include "standin/Fight.h"
#include "standin/Player.h"

struct DungeonTollgateDT;

// Of the main line, each once.
int tollgatesPassed(Player& player);

// Whom a player meets at a tollgate, and who helps him there.
Lineup foesAt(Player& player, const DungeonTollgateDT& tollgate);
Lineup friendsAt(Player& player, const DungeonTollgateDT& tollgate);
