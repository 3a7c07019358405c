#pragma once
#include <array>
#include <string_view>

#include "tables/ResourceTriple.h"
#include "tables/Table.h"

enum class EM_DailyTaskCondition {
    MainTollgate = 1,
    LegendTollgate,
    RunningMan,
    Arena,
    TreasureSynthesis,
    EquipIntensify,
    TreasureIntensify,
    Train,
    EquipRefine,
    SendVigor2Friend,
    ShopBattleGeneral,
    ShopGodGeneral,
    CrusadeRebel,
    ShareCrusadeRebel,
    ShopVigorPill,
    ShopEnergyPill,
    HelpAgainstRiot,
    Patrol,
    EliteTollgate,
    DailyTollgate,
    CardLevelUp,
    CardEnvolveUp,
    EquipRefine2,
    TreasureRefine,
    CardSky,
    CardAwake,
    CardUpStar,
    BattleForm,
    Reinforce,
    MainCardLvUp
};

// A daily task, or a link of the main-line chain, which runs through the table from top to bottom.
struct TaskDailyDT {
    int iId;
    int iTaskType;  // 1 daily, 2 main line
    int iOpenLv;
    int iCloseLv;  // the last level that still sees the task
    int iIconId;
    std::string_view szDesc;           // 【x】 stands for the target count
    EM_DailyTaskCondition iCondition;  // what to do
    int iConditionParam;               // how often
    int iGotoId;
    int iAwardMoney;               // of a main-line task
    std::array<int, 11> iAwardId;  // by player level: 0 to 9, 10 to 19, ... 100 and above
    std::array<int, 11> iScore;    // likewise
};

// The score boxes of the daily tasks, for the levels from iOpenLv up to but not including iCloseLv.
struct TaskBoxDT {
    struct Box {
        int iAwardId;
        int iScore;
    };

    int iId;
    int iOpenLv;
    int iCloseLv;
    std::array<Box, 5> aBox;
    int iScoreMax;
};

// The achievements with one condition form a chain, in the order of the table.
struct TaskAchievementDT {
    int iId;
    int iOpenLv;
    int iIcon;
    std::string_view szDesc;  // 【x】 stands for the target count
    int iCondition;
    int iConditionParam;  // target count
    int iAwardId;
};

// A task of the seven-day carnival. The tasks of one kind stand in the order of their days.
struct SevenActivityTaskDT {
    int iId;
    int iDayNum;
    std::string_view szDesc;
    int iPage;  // tab of the day
    std::string_view szPageName;
    int itype;  // an eSevenDay_ kind
    std::string_view szDonditionDesc;
    int iCondition1;
    int iCondition2;  // 0: the first counts
    std::array<ResourceTriple, 3> aAward;
    std::string_view szUIName;  // where the go-to button leads
    int iParam;
};

namespace tables {
inline const Table<TaskDailyDT> m_TaskDailySC{"TaskDaily"};
inline const Table<TaskBoxDT> m_TaskBoxSC{"TaskBox"};
inline const Table<TaskAchievementDT> m_TaskAchievementSC{"TaskAchievement"};
inline const Table<SevenActivityTaskDT> m_SevenActivityTaskSC{"SevenActivityTask"};
}  // namespace tables
