/*
 * Answers how far a player is in an achievement or a carnival task, and whether anything counts it
 * at all. The rows at the end enter their rules in two maps while the program starts, and the
 * lookups above them read those maps. Where both a rule and the team count could answer, the order
 * differs: for achievements the team count comes first, for carnival tasks the rule does.
 */
#include "standin/Progress.h"

#include "standin/Battle.h"
#include "tables/TaskTables.h"

int Progress::of(Player& player, EM_AchvType achievement) {
    if (std::ranges::count(TeamCount::kAchievements, achievement)) {
        const UseServer own(player);
        return teamOf(player).f_GetProgress(achievement);
    }
    // An achievement that has no rule stands at 0. A rule gets an empty task here, so one that is
    // entered for achievements can't rely on the task's conditions.
    const auto rule = inAchievements().find(achievement);
    return rule == inAchievements().end() ? 0 : rule->second(player, {});
}

int Progress::of(Player& player, const SevenActivityTaskDT& task) {
    const auto rule = inCarnival().find(task.itype);
    if (rule != inCarnival().end()) return rule->second(player, task);
    const UseServer own(player);
    return f_GetProgress(task, teamOf(player)).value_or(0);
}

bool Progress::isCounted(EM_AchvType achievement) {
    return inAchievements().contains(achievement) ||
           std::ranges::count(TeamCount::kAchievements, achievement);
}

// With an empty TeamCount only the presence of a result matters: a progress of 0 still means that
// the type is counted.
bool Progress::isCounted(const SevenActivityTaskDT& task) {
    return inCarnival().contains(task.itype) || f_GetProgress(task, TeamCount{});
}

namespace {
int power(Player& player, const SevenActivityTaskDT&) {
    int power = 0;
    for (const auto& fighter : lineupOf(player)) power += fighter.property.f_GetBattlePower();
    return power;
}

int heroEvolved(Player& player, const SevenActivityTaskDT&) {
    const UseServer own(player);
    return player.hero().m_iEvolveLv();
}

// Taking the deed as a template argument makes each use a plain function, which fits Rule without
// a capture. It counts over all days, as timesDone does by default.
template <EM_DailyTaskCondition deed>
int times(Player& player, const SevenActivityTaskDT&) {
    return player.timesDone(deed);
}

template <EM_UserAttrType money>
int spent(Player& player, const SevenActivityTaskDT&) {
    return player.spent(money);
}

using enum EM_DailyTaskCondition;
// A 0 leaves that side without an entry, and a second row with the same number would replace the
// first one's rule.
const Progress progress[]{
    {0, eSevenDay_Login, [](Player&, const SevenActivityTaskDT& task) { return int{task.iCondition1}; }},
    {0, eSevenDay_MainCard_Advanced_X, heroEvolved},
    {eAchv_Level, eSevenDay_Lv_X, [](Player& player, const SevenActivityTaskDT&) { return player.level(); }},
    {eAchv_VipLv, 0, [](Player& player, const SevenActivityTaskDT&) { return player.vipLevel(); }},
    {eAchv_Power, eSevenDay_FightPower_X, power},
    {eAchv_HelpAgainstRiot, 0, times<HelpAgainstRiot>},
    {eAchv_Patrol, eSevenDay_Patrol_X, times<Patrol>},
    {eAchv_CrusadeRebel, eSevenDay_Rebels_Attack_X, times<CrusadeRebel>},
    {0, eSevenDay_FightGeneral_Draw_X, times<ShopBattleGeneral>},
    {0, eSevenDay_GodGeneral_Draw_X, times<ShopGodGeneral>},
    {0, eSevenDay_Magic_Synthesis_X, times<TreasureSynthesis>},
    {0, eSevenDay_MainPve_Win_X, times<MainTollgate>},
    {0, eSevenDay_ElitePve_Fight_X, times<EliteTollgate>},
    {0, eSevenDay_SendEngery_X, times<SendVigor2Friend>},
    {0, eSevenDay_Arena_Shop_Consume_X, spent<eUserAttr_Fame>},
    {0, eSevenDay_Rebels_Shop_Consume_X, spent<eUserAttr_BattleFeat>},
    {0, eSevenDay_ThroughShop_Consume_X, spent<eUserAttr_Prestige>},
};
}  // namespace
