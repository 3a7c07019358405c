#pragma once
#include <array>
#include <string_view>

#include "tables/ResourceTriple.h"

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
