#pragma once
#include <array>
#include <cstdint>
#include <string_view>

#include "tables/ResourceTriple.h"
#include "tables/Table.h"

// ---- Patrol

struct PatrolLandDT {
    int iId;
    std::string_view szName;  // blanks are line breaks in the list
    int iUnlock;              // land to conquer first, below 1: none
    std::string_view szDesc;
    int iModelId;  // the land's guardian
    std::string_view szModelDialog;
    std::string_view szPassAward;
    std::string_view szPatrolAwardShow;
    std::array<int, 6> iMonster;
    int iPower;  // recommended
};

// A kind of patrol with one of its durations.
struct PatrolTypeDT {
    int iId;
    int iType;
    std::string_view szDes;
    int iNeedVip;
    int iEventCD;  // minutes between two events
    int iTime;     // hours
    int iCoinId;
    int iCoinNum;
    int iMinFragment;  // fragments of the patrolling hero
    int iMaxFragment;
};

struct PatrolLandSkillDT {
    int iId;
    int iLandId;
    int iLv;
    std::string_view szDesc;
    int iOdds;
    int iMulti;
    int iNeedTime;  // patrolled on the land in all
    int iCostSycee;
};

struct PatrolEventDT {
    int iId;  // 101: a friend's doing
    // 【x】 the hero, 【x1】 the award, 【x2】 the friend, 【x3】 the hours
    std::string_view szDes;
    int iAwardId;
    int iDoubleOdds;
    std::array<int, 6> iLand;
};

// ---- Rebel army

struct RebelArmyDT {
    int iId;  // 100000 + colour * 10000 + level
    std::string_view szName;
    int iType;
    int iImporent;  // quality
    int iLv;
    int iAtk;
    std::int64_t lHp;  // of each of its six
    int iPhyDef;
    int iMagDef;
    int iHitR;
    int iDodgeR;
    int iCritR;
    int iAntiknockR;
    std::string_view szReadme;
};

struct RebelArmyDeployDT {
    int iId;
    int iRandom;
    std::string_view szMonsterId;  // the fifth is the hero who gives the rebel its name and looks
    int iAwayTime;
    int iShowId;
};

// Battle feat for a band of ranks. Bands stand in rank order, best first.
struct RebelArmyRankAwardDT {
    int iId;
    int iRankDown;  // best rank of the band
    int iRankUp;    // worst
    int iDmgNum;
    int iExploitNum;
};

// A level band of the exploit awards.
struct ExploitLvDT {
    int iId;
    int iLv;  // highest level of the band
};

struct ExploitAwardDT {
    int iId;
    int iLvId;
    int iRequirement;  // exploit needed
    ResourceTriple award;
};

// ---- Running man

struct RunningManChapterDT {
    int iId;
    std::string_view szName;
    std::string_view szTollgateIds;   // three, in play order
    std::string_view szShowMonsters;  // their models
    int iBox3;                        // award for 3 stars
    int iBox6;
    int iBox9;
};

// The lists hold one entry for each grade of difficulty.
struct RunningManTollgateDT {
    int iId;
    std::string_view szName;
    std::array<int, 6> iMonster;
    int iPassType;  // 1 beat all, 2 in so many rounds, 3 with so much health left, 4 with so few dead
    std::string_view szPassParams;
    std::string_view szMoneys;
    std::string_view szPrests;
    int iSceneId;
};

// Each opens when the row before it is passed.
struct RunningManEliteDT {
    int iId;
    std::string_view szName;
    int iAwardFirst;  // prestige for the first pass
    std::string_view szAward;
    int iShowMonster;
    std::array<int, 6> iMonster;
    int iSceneId;
};

struct RunningManBuffDT {
    int iId;
    int iAttrId;
    int iWeight;
    std::array<int, 3> iValue;  // ten-thousandths, for 3, 6 and 9 stars
};

struct RunningManShopDT {
    int iId;
    int iStoreOpenLevel;
    int iStoreTabNo;
    ResourceTriple goods;
    int iOpenType;
    int iOpenValue;
    int iRefreshType;  // 0: the bought count never returns to 0
    int iCanBuyTimes;
    int iDiscount;
    std::array<ResourceTriple, 2> aToken;  // prices
};

// ---- Trial tower

// A floor.
struct TrialTowerDT {
    int iId;
    std::string_view szTollgateName;
    int iModeId;
    std::string_view szMonsterId;
    int iFightValue;  // recommended power
    int iPond;        // award
};

namespace tables {
inline const Table<PatrolLandDT> m_PatrolLandSC{"PatrolLand"};
inline const Table<PatrolTypeDT> m_PatrolTypeSC{"PatrolType"};
inline const Table<PatrolLandSkillDT> m_PatrolLandSkillSC{"PatrolLandSkill"};
inline const Table<PatrolEventDT> m_PatrolEventSC{"PatrolEvent"};
inline const Table<RebelArmyDT> m_RebelArmySC{"RebelArmy"};
inline const Table<RebelArmyDeployDT> m_RebelArmyDeploySC{"RebelArmyDeploy"};
inline const Table<RebelArmyRankAwardDT> m_RebelArmyRankAwardSC{"RebelArmyRankAward"};
inline const Table<ExploitLvDT> m_ExploitLvSC{"ExploitLv"};
inline const Table<ExploitAwardDT> m_ExploitAwardSC{"ExploitAward"};
inline const Table<RunningManChapterDT> m_RunningManChapterSC{"RunningManChapter"};
inline const Table<RunningManTollgateDT> m_RunningManTollgateSC{"RunningManTollgate"};
inline const Table<RunningManEliteDT> m_RunningManEliteSC{"RunningManElite"};
inline const Table<RunningManBuffDT> m_RunningManBuffSC{"RunningManBuff"};
inline const Table<RunningManShopDT> m_RunningManShopSC{"RunningManShop"};
inline const Table<TrialTowerDT> m_TrialTowerSC{"TrialTower", {.checksIdLast = true}};
}  // namespace tables
