#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "battle/FightRecord.h"
#include "core/data/ModelLook.h"
#include "tables/RowRef.h"

struct MagicDT;

// Who a role of a fight is, by the tables.
struct FightRole {
    std::string name;
    int hero = 0;  // CardDT
    int quality = 0;
    int camp = 0;
    RoleLook look;
    std::vector<RowRef<MagicDT>> magics;

    int f_GetMostAnger() const;  // none without a skill of his own

    // What player's own role is called goes by the player.
    static FightRole f_Find(const FightRoleMsg& role, std::string_view playerName);
};
