#pragma once
#include "social/GeneralPlayerPool.h"
#include "standin/Player.h"

// What others see of a player.
UserViewMsg viewOf(Player& player);
UserExtraMsg extraOf(Player& player);
// Tells the client of both, unless it is his own.
void introduce(Player& to, Player& whom);
