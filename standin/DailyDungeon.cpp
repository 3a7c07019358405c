/*
 * Lets a player challenge the dungeons open today and tells him which he has passed. challenge
 * refuses before the fight if the dungeon, the day, his level, an earlier pass or his energy
 * stands against it. Only a win goes into kPassed, takes energy and brings the award.
 */
#include "dungeon/DailyPveInfoPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "tables/DungeonTables.h"
#include "tables/TaskTables.h"

// The dungeons of the day, each of which can be passed once.
namespace {
struct Passed {
    u8 iId;  // a DailyPveInfoDT
    u8 times;
};
const KeptList<Passed> kPassed{"dailyDungeons", 0, 0, Kept::ForTheDay};

void list(Player& player) { player.tell(SC_DailyPveFightInfo, listOf(player[kPassed])); }

// A defeat costs nothing.
void challenge(Player& player, int id) {
    const auto gate = tables::m_DailyPveGateSC.f_GetSC(id);
    const auto dungeon = gate ? tables::m_DailyPveInfoSC.f_GetSC(gate->iType) : nullptr;
    if (!dungeon) refuse(eOR_ParamErr);
    const auto today = static_cast<std::size_t>(BaseTools::f_GetDayOfWeekByTime(player.realm.now()));
    // iOpen is read by the day of the week. A closed day and too low a level give the same
    // refusal.
    if (!dungeon->iOpen.at(today) || player.level() < gate->iLevelLimit1) refuse(eOR_LevelLimit);
    if (player[kPassed].find(dungeon->iId)) refuse(eOR_TimesLimit);
    if (player.money(eUserAttr_Energy) < dungeon->iTiLi) refuse(eOR_Energy);

    const bool isWin = fight(player, monsters(gate->iMoster)).isWin;
    player.tell(SC_DailyPveFight, DailyPveFightMsg{{id}, {isWin}});
    if (!isWin) return;
    // The entry alone bars the dungeon until the day ends, since the check above only looks for it
    // and not at its times.
    player[kPassed].add({{static_cast<std::uint8_t>(dungeon->iId)}, {1}});
    spendEnergy(player, dungeon->iTiLi);
    player.award(eAward_Dungeon, thingsIn(gate->szAward));
    player.did<EM_DailyTaskCondition::DailyTollgate>();
    list(player);
}

const Feature dailyDungeon{{CS_DailyPveFightInfo, list}, {CS_DailyPveFight, challenge}};
}  // namespace
