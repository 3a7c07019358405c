#pragma once
#include <string>
#include <string_view>

// Most of the game opens step by step, at levels that the designers set. Each value is the id of the
// GameParamDT row that says when.
enum class EM_SysOpenLevel {
    CardCultivate = 9,
    GrabTreasureLevel,
    RunningManLvel,
    PatrolLevel,
    LegionLevel,
    GrabTreasureFiveLevel,
    DungeonEliteLevel,
    LegendLevel,
    BattleNumLevel,
    SweepLevel,
    OpenTwoCardLevel,
    OpenThereCardLevel,
    OpenFourCardLevel,
    OpenFiveCardLevel,
    OpenSixCardLevel,
    EquipRefine,
    OpenReinforceBuffLevel,
    EquipIntenFiveLevel,
    OpenReinforceLevel,
    EquipUpStar,
    ArenaLevel,
    CardSky,
    CardAwaken,
    OpenTreasureLevel,
    DailyPveLevel,
    DungeonJumpLevel,
    BattleFormLevel,
    GuidanceEndLevel,
    RebelArmyLevel,
    AwakeShopLevel,
    BattleNum3Level = 44,
    CrossServerBattle = 60,
    TariningLevel = 70,
    TransmigrationCard = 74,
    TransmigrationTreasure,
    MainLineTreasureBookLimitLv = 82,
    MainLineOneKeyGetRewardLimitLv,
    TritalTowerOpenLV,
    SevenStarOpenLv,
    EquipQuick,
    CardBattle = 96,
    ChaosBattle = 99,
    AFK = 102,
};

int f_GetSysOpenLevel(EM_SysOpenLevel system);  // 0: open from the start
// Some come into view at a level of their own, and never do without a row.
int f_GetSysShownLevel(EM_SysOpenLevel system);
bool f_GetIsOpensystem(EM_SysOpenLevel system);
// The same, and a closed one tells its level, in the text of that number.
bool f_CheckIsOpensystem(EM_SysOpenLevel system, int closedText = 8);

// What the player has opened last, and what comes next.
struct OpenSystemDes {
    std::string_view sprite;
    std::string name;  // empty when there is none
    int level = 0;
    std::string_view page = {};  // where it is, if anywhere, and what that page shows
    int param = 0;
};
struct CurLevelOpenSystemDes {
    OpenSystemDes hasOpen, nextOpen;
};
CurLevelOpenSystemDes f_GetCurLevelOpenSystemDes();
