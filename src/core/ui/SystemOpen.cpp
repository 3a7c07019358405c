/*
 * Tells from which level a system is open, and which systems to announce to the player. The level
 * needed is iParam1 of the system's game parameter, and f_GetIsOpensystem compares the player's
 * level with it. f_CheckIsOpensystem does the same and explains a refusal.
 * f_GetCurLevelOpenSystemDes goes through kDescribed with the same levels. The player's level
 * comes from DataPool::m_UserData, which has to exist by then.
 */
#include "core/ui/SystemOpen.h"

#include <variant>

#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "tables/GeneralTables.h"

namespace {
// The systems that the player is told about. Of those with the same level, the last one counts. The table of
// texts has no names for the latest.
struct Described {
    EM_SysOpenLevel system;
    std::string_view sprite;
    // Either the number of a text or the name itself.
    std::variant<int, std::string_view> name;
    std::string_view page = {};
    int param = 0;
};
using enum EM_SysOpenLevel;
constexpr Described kDescribed[]{
    {GrabTreasureLevel, "GrabTreasurePage", 1965, "GrabTreasurePage", 5004},
    {RunningManLvel, "RunningManPage-1", 1966, "RunningManPage"},
    {PatrolLevel, "PatrolPage", 1967, "PatrolPage"},
    {LegionLevel, "Icon_Legion", 1990, "LegionMenuPage"},
    {GrabTreasureFiveLevel, "GrabTreasurePage", 1969, "GrabTreasurePage", 5004},
    {DungeonEliteLevel, "DungeonChapterPageNew1", 1970, "DungeonChapterPageNew", 2},
    {LegendLevel, "DungeonChapterPageNew3", 1971, "DungeonChapterPageNew", 3},
    {BattleNumLevel, "Fast2", 1972},
    {SweepLevel, "Sweep", 1973},
    {OpenTwoCardLevel, "LineUpPage2", 1974},
    {OpenThereCardLevel, "LineUpPage3", 1975},
    {OpenFourCardLevel, "LineUpPage4", 1976},
    {OpenFiveCardLevel, "LineUpPage5", 1977},
    {OpenSixCardLevel, "LineUpPage6", 1978},
    {EquipRefine, "EquipRefine", 1981, "LineUpPage"},
    {OpenReinforceLevel, "Icon_Reinforce", 1979, "LineUpPage", 7},
    {EquipUpStar, "UpStar", 1982, "LineUpPage"},
    {ArenaLevel, "ArenaLevel", 1964, "ArenaPageNew"},
    {CardSky, "fate", 1983, "LineUpPage"},
    {CardAwaken, "Awaken", 1984, "LineUpPage"},
    {OpenTreasureLevel, "Icon_TreasureBag", 1985, "GrabTreasurePage", 5004},
    {DailyPveLevel, "DungeonChapterPageNew1", 1986, "DungeonChapterPageNew", 4},
    {DungeonJumpLevel, "DungeonChapterPageNew1", 1987},
    {BattleFormLevel, "BattleFormPage", 1988, "BattleFormPage"},
    {RebelArmyLevel, "RebelArmy", 1968, "RebelArmy"},
    {BattleNum3Level, "Fast3", "Tốc độ chiến đấu x3"},
    {CrossServerBattle, "Icon_CrossServer", "Đỉnh Phong", "CrossServerBattlePage"},
    {TariningLevel, "Icon_Tactical", "Trận Pháp", "TariningPage"},
    {TransmigrationCard, "Icon_ChangeCard", "Hoán Đổi Tướng", "CardChangePage"},
    {TritalTowerOpenLV, "Tex_TrialTowerIcon", "Tháp Thí Luyện", "TrialTowerPage"},
    {SevenStarOpenLv, "Icon_qxmd", "Thất Tinh Đăng", "SevenStarPage"},
    {CardBattle, "Icon_CardBattle", "Hội Võ", "CardBattlePage"},
};

int playerLevel() { return DataPool::m_UserData->f_GetProperty(eUserAttr_Level); }
}  // namespace

int f_GetSysOpenLevel(EM_SysOpenLevel system) { return GameTools::f_GetGameParam(system).iParam1; }

// Without a row the answer is 999999, so a system missing from the table doesn't show at ordinary
// levels.
int f_GetSysShownLevel(EM_SysOpenLevel system) {
    constexpr int kNever = 999'999;
    const auto row = tables::m_GameParamSC.f_GetSC(static_cast<int>(system));
    return row ? row->iParam2 : kNever;
}

// Reaching the level exactly is enough.
bool f_GetIsOpensystem(EM_SysOpenLevel system) { return playerLevel() >= f_GetSysOpenLevel(system); }

bool f_CheckIsOpensystem(EM_SysOpenLevel system, int closedText) {
    const bool open = f_GetIsOpensystem(system);
    if (!open) Ui_Trip(tr(closedText, f_GetSysOpenLevel(system)));
    return open;
}

// Finds the open system with the highest level and the closed one with the lowest. For a player of
// level 30 and rows of 20, 25, 25, 40, 35 and 35, these are the second 25 and the second 35. Where
// no row qualifies, that half of the result keeps its defaults.
CurLevelOpenSystemDes f_GetCurLevelOpenSystemDes() {
    CurLevelOpenSystemDes found;
    for (const auto& [system, sprite, name, page, param] : kDescribed) {
        const int level = f_GetSysOpenLevel(system);
        const bool open = playerLevel() >= level;
        auto& best = open ? found.hasOpen : found.nextOpen;
        // An empty name marks a slot that is still unfilled. The comparisons include equality,
        // which lets a later row win a tie, so the order of kDescribed matters.
        const bool better = best.name.empty() || (open ? level >= best.level : level <= best.level);
        const auto* text = std::get_if<int>(&name);
        // std::get<1> would throw on a text number, but is reached only when `text` is null.
        if (better) best = {sprite, text ? tr(*text) : std::string(std::get<1>(name)), level, page, param};
    }
    return found;
}
