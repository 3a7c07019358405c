#pragma once
#include <array>
#include <string_view>

#include "tables/Loaders.h"
#include "tables/ResourceTriple.h"

enum class EM_DailyTaskCondition;

// Dates are numbers, yyyyMMdd.

struct BattlePassAwardDT {
    int iId;
    int iLevel;
    int iScore;  // total score that reaches the level
    std::string_view szAwardLow;
    std::string_view szAwardHight;  // for those who bought the pass
    int iShow;
};

struct BattlePassRankingDT {
    int iId;
    int iRankDown;  // best rank of the band
    int iRankUp;    // worst
    std::string_view szAward;
};

struct BattlePassTaskDT {
    struct Stage {
        int iConditionParam;  // how often
        int iScore;
    };

    int iId;
    int iType;
    int iOpen;
    int iClose;
    int iIconId;
    std::string_view szDesc;
    EM_DailyTaskCondition iCondition;  // what to do
    std::array<Stage, 7> aStage;
    int iGotoId;
};

struct FestivalExchangeDT {
    int iId;
    int ikey;
    std::string_view szResNeed;
    std::string_view szResAward;
    int iCount;
    int iRefresh;
    int iBeginTime;
    int iEndTime;
};

// A day of the god of wealth.
struct MammonSendGiftDT {
    int iId;
    std::string_view szAwardId;
    int iActivityType;  // the cycle that the day belongs to
    int iStarTime;      // its date
};

struct NewYearMultiRechargeAwardDT {
    int iId;
    int iCondition;
    std::string_view szAward;
    int iTimeBeg;  // date, or day since the server opened
    int iTimeEnd;
};

struct NewYearSingleRechargeAwardDT {
    int iId;
    int iCondition;
    std::string_view szAward;
    int iTimeBeg;  // date, or day since the server opened
    int iTimeEnd;
};

struct NewYearSyceeConsumeDT {
    int iId;
    int iCondition;
    std::string_view szAward;
    int iTimeBegin;  // date, or day since the server opened
    int iTimeEnd;
};

struct NewYearSellingDT {
    int iId;
    int iRankDownLimit;  // lowest role level
    int iSellId;
    int iRescId;  // type of the goods
    int iCount;
    int iDiscountPer;  // tenths
    int iDiscountPrice;
    int iBuyCount;
    int iBuyTime;  // purchase limit
    int iStarTime;
    int iEndTime;
    int iSign;
};

struct NewYearSignDT {
    int iId;  // day
    int iRechargeNum;
    std::array<ResourceTriple, 4> aGrandAward;
};

struct RankingPowerAwardDT {
    int iId;
    int iEventTime;
    int iRankDown;  // best rank of the band
    int iRankUp;    // worst
    std::string_view szAward;
};

struct SevenStarBlessDT {
    int iId;
    int iExp;
    int iWeightNum;
};

struct SevenStarLotteryDT {
    int iId;
    ResourceTriple award;
    int iOpenTimes;
    int ibClear;
    std::array<int, 6> iWeight;
    int ibBoardcast;
};

struct TurntableBoxDT {
    int iId;
    int iCount;  // draws that open the box
    int iBoxId;  // award
};

struct TurntableLotteryDT {
    int iId;
    ResourceTriple award;
    int iOpenTimes;
    int ibClear;
    int iWeight;
    int ibBoardcast;
};

struct TurntableTimeDT {
    int iId;
    int iBeginTime;
    int iEndTime;
};

// The award for rating the game in a store.
struct VoteAppDT {
    int iId;
    int iEventTime;
    std::string_view szAward;
    std::string_view szAndroid;  // store pages
    std::string_view szIos;
};

namespace tables {
inline const Table<BattlePassAwardDT> m_BattlePassAwardSC{"BattlePassAward", {.texts = kShortTexts}};
inline const BattlePassRankingSC m_BattlePassRankingSC{"BattlePassRanking", {.texts = kShortTexts}};
inline const Table<BattlePassTaskDT> m_BattlePassTaskSC{"BattlePassTask", {.texts = kShortTexts}};
inline const Table<FestivalExchangeDT> m_FestivalExchangeSC{"FestivalExchange"};
inline const Table<MammonSendGiftDT> m_MammonSendGiftSC{"MammonSendGift",
                                                        {.texts = {.empty = "Chuỗi có bản ghi trống , "}}};
inline const Table<NewYearMultiRechargeAwardDT> m_NewYearMultiRechargeAwardSC{"NewYearMultiRechargeAward"};
inline const Table<NewYearSingleRechargeAwardDT> m_NewYearSingleRechargeAwardSC{"NewYearSingleRechargeAward"};
inline const Table<NewYearSyceeConsumeDT> m_NewYearSyceeConsumeSC{"NewYearSyceeConsume"};
inline const Table<NewYearSellingDT> m_NewYearSelling{
    "NewYearSelling", {.texts = {.empty = "Đoạn chuỗi có bản ghi trống, ", .failed = "Lỗi chuỗi bản ghi, "}}};
inline const Table<NewYearSignDT> m_NewYearSignSC{"NewYearSign"};
inline const RankingPowerAwardSC m_RankingPowerAwardSC{"RankingPowerAward", {.texts = kShortTexts}};
inline const Table<SevenStarBlessDT> m_SevenStarBlessSC{"SevenStarBless"};
inline const Table<SevenStarLotteryDT> m_SevenStarLotterySC{"SevenStarLottery"};
inline const Table<TurntableBoxDT> m_TurntableBoxSC{"TurntableBox"};
inline const Table<TurntableLotteryDT> m_TurntableLotterySC{"TurntableLottery"};
inline const Table<TurntableTimeDT> m_TurntableTimeSC{"TurntableTime"};
inline const Table<VoteAppDT> m_VoteAppSC{"VoteApp"};
}  // namespace tables
