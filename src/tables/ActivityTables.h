#pragma once
#include <array>
#include <string_view>

#include "tables/ResourceTriple.h"
#include "tables/Table.h"

struct ActLoginGiftDT {
    int iId;
    int itype;  // 1 in a time window, 2 on a new server
    int iday;   // of a new-server gift
    std::string_view szName;
    int iCondition;                // login day of a timed gift
    std::string_view szStartTime;  // "year;month;day;hour;minute;second"
    std::string_view szEndTime;
    std::array<ResourceTriple, 4> aAward;
};

struct ActLuckyLevelConfigDT {
    int iId;  // player level
    int iCoinCost;
};

// The n-th purchase of a lucky symbol. Every fifth row holds what the milestone box gives.
struct ActLuckySymbolDT {
    int iId;
    int iBuyPrice;
    std::array<ResourceTriple, 2> aReward;
};

struct OnlineAwardDT {
    int iId;
    int iWeek;  // 1 to 6 from Monday on, Sunday is 0 or 7
    int iTime;  // minutes online
    std::string_view szAward;
};

struct OnlineVipAwardDT {
    int iId;
    int iEventTime;
    int iTime;  // minutes online
    std::string_view szAward;
    std::string_view szDescribe;
};

struct OpenServFundDT {
    int iId;
    int iActType;  // 1 for those who bought the fund, 2 for everybody
    std::string_view szActName;
    std::string_view szActContext;
    int iCondiction;  // player level, or for everybody's award the funds sold on the server
    ResourceTriple gift;
};

struct OpenSkyFortuneTimeDT {
    int iId;
    int iOpenTime;  // yyyyMMdd
    int iEndTime;
};

// The n-th fortune that a player tries: sycee spent, and come back many times over.
struct DescendFortuneDT {
    int iId;
    int iVip;
    int iParam;                // sycee spent
    std::string_view szTimes;  // the multiples that can come back
    std::string_view szWeight;
};

// A day of the daily sign-in and of the grand one.
struct SignedDT {
    int iId;
    int iType;
    int iDayCount;
    ResourceTriple award;
    int iVipRange;  // VIP level that gets the daily award twice, below 1: none
    std::array<ResourceTriple, 4> aGrandAward;
};

struct WealthManDT {
    int iId;                     // player level
    ResourceTriple oneReward;    // for one of the gifts of a day
    ResourceTriple totalReward;  // in the full bowl
};

// The dates are written yyyyMMdd.
struct WeekFundDT {
    int iId;
    int itype;
    int iActivityBegin;
    int iActivityEnd;
    int iAwardEnd;
    int iRechargeNum;
    std::array<std::string_view, 7> szAward;  // by day
    std::string_view szNote;                  // the award for the recharge itself
};

struct SyceeAwardDT {
    int iId;
    int iCondition;  // login days
    std::string_view szAward;
};

namespace tables {
inline const Table<ActLoginGiftDT> m_ActLoginGiftSC{"ActLoginGift"};
inline const Table<ActLuckyLevelConfigDT> m_ActLuckyLevelConfigSC{"ActLuckyLevelConfig"};
inline const Table<ActLuckySymbolDT> m_ActLuckySymbolSC{
    "ActLuckySymbol", {.texts = {.empty = "đoạn mã có bản ghi trống, ", .failed = "đoạn mã bị lỗi, "}}};
inline const Table<OnlineAwardDT> m_OnlineAwardSC{"OnlineAward"};
inline const Table<OnlineVipAwardDT> m_OnlineVipAwardSC{"OnlineVipAward"};
inline const Table<OpenServFundDT> m_OpenServFundSC{"OpenServFund"};
inline const Table<OpenSkyFortuneTimeDT> m_OpenSkyFortuneTimeSC{"OpenSkyFortuneTime", {.texts = kShortTexts}};
inline const Table<DescendFortuneDT> m_DescendFortuneSC{"DescendFortune"};
inline const Table<SignedDT> m_SignedSC{"Signed"};
inline const Table<WealthManDT> m_WealthManSC{"WealthMan"};
inline const Table<WeekFundDT> m_WeekFundSC{"WeekFund"};
inline const Table<SyceeAwardDT> m_SyceeAwardSC{"SyceeAward"};
}  // namespace tables
