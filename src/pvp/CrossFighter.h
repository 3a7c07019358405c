#pragma once
#include "pvp/CrossBattlePool.h"
#include "toolkit/RoleLook.h"

// One of the two in a battle between servers, as the player reads about him.
struct CrossFighter {
    RoleLook look;
    int quality;
    std::string name;  // in its colour
    std::string server;
    int level;
    int power;
};
CrossFighter f_GetOwnFighter();
CrossFighter f_GetFighter(const CrossEnemy& enemy);
