#pragma once
#include <array>
#include <string_view>

#include "tables/ResourceTriple.h"
#include "tables/Table.h"

// Sycee for every rank that a new best rank climbs inside a band. Bands stand in rank order, best first.
struct ArenaMatchDT {
    int iId;
    int iMin;
    int iMax;
    int iJump;
    int iBreakSycee;
};

// Bands stand in rank order, best first.
struct ArenaRankAwardDT {
    int iId;
    int iMin;
    int iMax;
    std::string_view szAward;
};

// The chaos battle is a twin of the cross-server battle: its titles, zones, awards and shop have the same
// rows.

struct CrossServerBattleTitleDT {
    int iId;
    int iStarNum;
    std::string_view szName;
    int iAwardScore;
};

// Players of a like power fight each other. Zone 1 stands in for an unknown one.
struct CrossServerBattleZoneDT {
    int iId;  // fits in a byte
    std::string_view szName;
    int iBeginPower;
    int iEndPower;  // 0: no upper bound
    int iWinAward;
    int iLoseAward;
    int iWinSteakAward;  // more score for each win of a streak, up to 10
};

// What a title is worth in a zone.
struct CrossServerBattleAwardDT {
    int iId;
    int iTitleId;
    int iZoneId;
    int iAward;
};

struct CrossServerBattleShopDT {
    int iId;
    int iShowLv;
    ResourceTriple goods;
    int iShowIdx;
    int iBuyTimesLimit;
    int iNeedScore;  // price in the battle's own score
};

struct ChaosBattleRankAwardDT {
    int iId;
    int iRankBeg;
    int iRankEnd;
    std::string_view szAward;
};

struct ChaosBattleTaskDT {
    int iId;
    int iTaskType;
    std::string_view szTaskName;
    int iCondition;  // target count
    std::string_view szAward;
};

struct BattleFeatShopDT {
    int iId;
    int iStoreOpenLevel;
    ResourceTriple goods;
    int iOpenValue;  // player level from which it is listed
    int iShowPos;
    std::array<ResourceTriple, 2> aToken;  // prices
};

namespace tables {
inline const Table<ArenaMatchDT> m_ArenaMatchSC{"ArenaMatch"};
inline const Table<ArenaRankAwardDT> m_ArenaRankAwardSC{"ArenaRankAward"};
inline const Table<CrossServerBattleTitleDT> m_CrossServerBattleTitleSC{"CrossServerBattleTitle"};
inline const Table<CrossServerBattleZoneDT> m_CrossServerBattleZoneSC{"CrossServerBattleZone"};
inline const Table<CrossServerBattleAwardDT> m_CrossServerBattleAwardSC{"CrossServerBattleAward"};
inline const Table<CrossServerBattleShopDT> m_CrossServerBattleShopSC{"CrossServerBattleShop"};
inline const Table<CrossServerBattleTitleDT> m_ChaosBattleTitleSC{"ChaosBattleTitle"};
inline const Table<CrossServerBattleZoneDT> m_ChaosBattleZoneSC{"ChaosBattleZone"};
inline const Table<CrossServerBattleAwardDT> m_ChaosBattleAwardSC{"ChaosBattleAward"};
inline const Table<CrossServerBattleShopDT> m_ChaosBattleShopSC{"ChaosBattleShop"};
inline const Table<ChaosBattleRankAwardDT> m_ChaosBattleRankAwardSC{"ChaosBattleRankAward",
                                                                    {.texts = kShortTexts}};
inline const Table<ChaosBattleTaskDT> m_ChaosBattleTaskSC{"ChaosBattleTask", {.texts = kShortTexts}};
inline const Table<BattleFeatShopDT> m_BattleFeatShopSC{"BattleFeatShop"};
}  // namespace tables
