#pragma once
#include <array>
#include <string_view>

#include "tables/ResourceTriple.h"
#include "tables/Table.h"

struct LegionLevelDT {
    struct Skill {
        int iId;
        int iLimit;  // highest level
        int iCost;
    };

    int iId;  // guild level
    int iExp;
    int iCountMax;  // members
    int iDungeonChapter;
    std::array<Skill, 9> aSkill;  // by skill type
};

// The boxes of the daily sacrifice at a guild level.
struct LegionAwardDT {
    struct Box {
        int iNeedNum;
        std::string_view szName;
        ResourceTriple goods;
        std::string_view szPopText;
    };

    int iId;  // guild level
    std::array<Box, 4> aBox;
    int iMax;  // full bar
};

struct LegionSacrificeDT {
    int iId;
    std::string_view szName;
    int iSacrificeType;
    int iCostType;
    int iCostCount;
    int iSacrificeNum;            // progress of the guild
    int iSacrificeContributeNum;  // of the player
    int iSacrificeExpNum;
    int iSacrificeCritNum;
    int iSacrificeCritOdds;
    int iNpc;
    std::string_view szNotText;  // before today's sacrifice
    std::string_view szAlreadyText;
};

struct LegionSkillDT {
    int iId;
    int iType;
    int iLevel;
    int iIcon;
    std::string_view szDesc;
    int iBuffID;  // the property it raises; 31 is experience
    int iBuffCount;
    int iLevelUpCost;
};

struct LegionShopTimeLimitDT {
    int iId;
    int iTroopsLevel;  // guild level
    int iShowPos;
    ResourceTriple goods;
    int iDiscountIntensity;
    int iRefreshType;
    int iRefreshTime;
    int iCanBuyTimes;
    ResourceTriple cost;  // before the discount
    int iBuyDiscount;     // price paid
    int iBuyTimesOfTroops;
};

struct LegionChapterDT {
    int iId;
    std::string_view szName;
    std::array<int, 4> iTollgateId;
    int iImage;
    std::string_view szAward;
};

struct LegionTollgateDT {
    int iId;
    std::string_view szName;
    int iBoxImage;
    std::array<int, 6> iMonster;
    int iScene;
    int iBuff;
    int iContri;  // contribution for a challenge
    int iKillContri;
    int iFiniExp;
};

struct LegionTollgateBoxDT {
    struct Award {
        ResourceTriple goods;
        int iGenCount;  // how many of these the box holds
    };

    int iId;  // tollgate
    std::array<Award, 6> aAward;
};

struct RedPacketTaskDT {
    int iId;
    std::string_view szDesc;  // 【x】 stands for the target count
    int iTaskType;
    int iConditonParam;
    std::array<std::string_view, 3> szAward;
    std::string_view szUIName;  // where the go button leads
    int iUIParam;
    int iTimeBegin;  // day since the server opened, or yyyyMMdd
    int iTimeEnd;
};

struct RedPacketExchangeDT {
    int iId;
    int iExchangeTimes;
    std::string_view szConsumeRes;
    ResourceTriple goods;
    int iTimeBegin;  // yyyyMMdd
    int iTimeEnd;
};

struct ReputationShopDT;  // ShopTables.h

namespace tables {
constexpr TableOptions::Texts kLegionTexts{"Lệnh có record trống, ", "Id Lỗi", "Có lỗi trong record lệnh, "};
inline const Table<LegionLevelDT> m_LegionLevelSC{"LegionLevel"};
inline const Table<LegionAwardDT> m_LegionAwardSC{"LegionAward"};
inline const Table<LegionSacrificeDT> m_LegionSacrificeSC{"LegionSacrifice",
                                                          {.texts = {.empty = "Chuỗi có bản ghi lỗi, "}}};
inline const Table<LegionSkillDT> m_LegionSkillSC{"LegionSkill"};
inline const Table<ReputationShopDT> m_LegionShopSC{"LegionShop"};
inline const Table<LegionShopTimeLimitDT> m_LegionShopTimeLimitSC{"LegionShopTimeLimit"};
inline const Table<LegionChapterDT> m_LegionChapterSC{"LegionChapter"};
inline const Table<LegionTollgateDT> m_LegionTollgateSC{"LegionTollgate", {.texts = kLegionTexts}};
inline const Table<LegionTollgateBoxDT> m_LegionTollgateBoxSC{"LegionTollgateBox", {.texts = kLegionTexts}};
inline const Table<RedPacketTaskDT> m_RedPacketTaskSC{"RedPacketTask"};
inline const Table<RedPacketExchangeDT> m_RedPacketExChangeSC{"RedPacketExchange"};
}  // namespace tables
