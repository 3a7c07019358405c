/*
 * Keeps in kSince the moment from which earnings count, set when a role is made and again by
 * collect.
 */
#include "battle/AFKPool.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"

// What heroes earn while the player leaves them alone.
namespace {

const KeptRecord<i32> kSince{"afkSince"};

int secondsOf(Player& player) {
    // With a limit of 8 hours, 10 hours away count as 28800 seconds, not 36000.
    return std::min<int>(player.realm.now() - player[kSince], player.param(eParam_AFKHours) * 3600);
}

void begin(Player& player) { player[kSince] = player.realm.now(); }

void tellTime(Player& player) { player.tell(SC_AFKInfo, secondsOf(player)); }

void collect(Player& player) {
    const auto level = tables::m_AFKConfigSC.f_GetSCByLevel(player.level());
    if (!level) refuse(eOR_LevelLimit);
    const auto earned = f_GetAFKAward(*level, secondsOf(player), player.privilege(eVip_AFKBonus));
    player.give(EM_ResourceType::Money, eUserAttr_Exp, earned.exp);
    player.give(EM_ResourceType::Money, eUserAttr_Money, earned.money);
    player.tell(SC_AFKGetAward, earned);
    // Starts anew only after the award is worked out from the old time; before that, secondsOf
    // would give about 0.
    begin(player);
    tellTime(player);
}

const Feature afk{{RoleMade, begin}, {CS_AFKTimeInfo, tellTime}, {CS_AFKGetAward, collect}};
}  // namespace
