#pragma once
#include "social/GeneralPlayerPool.h"
#include "standin/Player.h"

// What others see of a player.
UserViewMsg viewOf(Player& player);
UserExtraMsg extraOf(Player& player);
int awaySince(Player& player);  // when he was here last, or 0 while he is
// Tells the client of both, unless it is his own.
void introduce(Player& to, Player& whom);
