#pragma once
#include <span>
#include <vector>

#include "framework/net/CreateSocketBuf.h"
#include "heroes/RoleProperty.h"
#include "tables/SkillTables.h"

// Who goes into a fight.
struct Fighter {
    int place;  // 0 to 2 in the front row, 3 to 5 behind them
    bool isMonster;
    int templateId;
    RoleProperty property;
    int anger;
    std::vector<RowRef<MagicDT>> skills;
    int dressId = 0;
    int skillLevel = 0;   // of those that are his alone
    std::int64_t hp = 0;  // with which he begins, 0: all
    int since = -1;       // the round with which he enters, wherever there is room. 0 is before the first
};
using Lineup = std::vector<Fighter>;

// A hero with these properties, and the monsters of a table in its order, in which 0 is nobody.
Fighter heroFighter(int place, int templateId, const RoleProperty& property);
Lineup monsters(std::span<const int> templateIds);

struct FightResult {
    bool isWin = false;  // of the attacker, as all that follows
    int rounds = 0;
    int dead = 0;             // of those with whom he began
    int hpLeft = 0;           // theirs, in percent
    std::int64_t damage = 0;  // that he has dealt
    CreateSocketBuf record;   // SC_FightRet

    int stars() const { return !isWin ? 0 : dead == 0 ? 3 : dead == 1 ? 2 : 1; }
};

// The rules of a fight. The same seed gives the same fight.
FightResult fight(const Lineup& attacker, const Lineup& defender, unsigned seed,
                  std::string_view rivalName = {});
