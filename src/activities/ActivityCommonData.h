#pragma once
#include <array>
#include <string_view>

#include "activities/LoginGiftPool.h"
#include "activities/NewServGiftPool.h"
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "core/net/AfterGame.h"
#include "tables/RowRef.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot BanQuet = "BanQuet";
inline constexpr Reddot LuckySymbolFree = "LuckySymbolFree";
inline constexpr Reddot WealthMan = "WealthMan";
inline constexpr Reddot MonthCardGet = "MonthCardGet";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_GetPower = 11200,
    CS_QueryGetPower = 11201,
    CS_LuckySymbol = 11300,
    CS_GetTreasureBox = 11301,
    CS_QueryLuckySymbol = 11302,
    CS_QueryWealth = 11600,
    CS_GetWealth = 11601,
    CS_GetWealthFortune = 11602,
    CS_QueryMonthCard = CS_AfterGame,
    CS_GetMonthCardSycee = 11902,
    CS_SendPhoneCode = 16204,
    CS_PhoneBind = 16205,
    CS_PhoneBindAward = 16206,
    SC_GetPower = 31200,
    SC_LuckySymbol = 31300,
    SC_QueryMonthCard = 31901,
    SC_WealthManInfo = 32600,
    SC_PhoneBindInfo = 36205,
    SC_PhoneBindAward = 36206,
};

struct ActLuckySymbolDT;

struct WealthManInfoMsg {
    u8 yesterdayTimeCount;
    u8 todayTimeCount;
    u8 yesterdayBoxCount;
    u8 todayBoxCount;
    i32 latestTime;
};
static_assert(sizeof(WealthManInfoMsg) == 8);

// A card that brings sycee each day, for as long as it lasts.
enum EM_MonthCardType : std::uint8_t { Card25 = 1, Card50 };
constexpr int f_GetSyceeADay(EM_MonthCardType card) { return card == Card25 ? 200 : 500; }
constexpr int kMonthCardDays = 30;  // of the first one; the other is for good
constexpr std::string_view kDaysAway = "Ngày không vào game thì mất quà ngày đó";
struct MonthCardMsg {
    i32 remainDays;
    i32 awardTimes;  // today

    bool f_IsBought() const { return remainDays > 0; }
    bool f_IsCanGet() const { return f_IsBought() && awardTimes < 1; }
};
static_assert(sizeof(MonthCardMsg) == 8);

// The small gifts of the welfare page, which the player collects day by day.
class ActivityCommonData : public Pool {
public:
    ActivityCommonData();

    // The banquet: free energy at noon and in the evening.
    DailyQuery f_GetPowerInfo{CS_QueryGetPower};
    void f_Eat(SocketCallbackDT callbacks);
    bool f_CanEat() const;
    static constexpr int kMeal = 50;  // energy, and as much sycee for the lucky
    bool isGetSycee = false;          // the last meal brought some as well

    // Lucky symbols bring silver. Each costs more than the one before, and every fifth opens a chest.
    static constexpr int kLuckyBoxes = 4, kSymbolsForABox = 5;
    DailyQuery f_QueryLuckySymbolInfo{CS_QueryLuckySymbol};
    void f_LuckySymbolInfo(SocketCallbackDT callbacks);            // buys the next one
    void f_LuckySymbolGet(int chest, SocketCallbackDT callbacks);  // from 1
    RowRef<ActLuckySymbolDT> f_GetNextLuckySymbol() const;
    EM_AwardGetState f_GetLuckySymbolBox(int chest) const;
    i32 ActLuckySymbolBuyTimes;  // today

    // The man of wealth comes three times a day, a quarter of an hour apart. Six visits fill his bowl; those
    // of yesterday count as well, if the player was there for all and left the bowl.
    DailyQuery f_QueryWealthManInfo{CS_QueryWealth};
    void f_WealthManGet(SocketCallbackDT callbacks);
    void f_WealthManFortune(SocketCallbackDT callbacks);
    static constexpr int maxWealthTimes = 3;
    int WealthDayTimes() const { return wealth_.todayTimeCount; }
    i32 f_GetWealthTime() const { return wealth_.latestTime + 900; }  // when he may come again
    int WealthTotalTimes() const;
    bool WealthBoxCanGet() const {
        return WealthTotalTimes() >= 2 * maxWealthTimes && !wealth_.todayBoxCount;
    }
    int WealthTotalFortune() const;

    LoginGiftPool m_LoginGift;
    NewServGiftPool m_LoginGiftNewServ;

    DailyQuery f_QueryMonthCard{CS_QueryMonthCard};
    void f_GetMonthCardSycee(EM_MonthCardType type, SocketCallbackDT callbacks);
    const MonthCardMsg& f_GetMonthCard(EM_MonthCardType type) const { return monthCards_[type - 1U]; }
    // Not before it is known that he has none.
    bool f_IsMonthCardOnSale(EM_MonthCardType type) const {
        return f_QueryMonthCard.f_IsAnswered() && !f_GetMonthCard(type).f_IsBought();
    }

    // A phone number that belongs to the account, which is worth an award.
    void f_RequestSendPhoneCode(std::string_view phone, SocketCallbackDT callbacks);
    void f_RequestBindPhone(std::string_view phone, int code, SocketCallbackDT callbacks);
    void f_RequestGetBindPhoneAward(SocketCallbackDT callbacks);
    bool isBindPhone = false;
    bool isGetBindAward = false;

private:
    void f_OnMeal(int state);
    bool WealthManComes() const;
    void CheckGetPowerRedPoint();
    void CheckLuckySymbolRedPoint();
    void CheckWealthManRedPoint();
    void CheckMonthCardRedPoint();

    bool isEatNoon = false, isEatNight = false;
    int ActLuckySymbolIsGetMask = 0;
    WealthManInfoMsg wealth_;
    std::array<MonthCardMsg, 2> monthCards_;
    bool areMonthCardsKnown_ = false;
};

namespace DataPool {
inline PoolRef<ActivityCommonData> m_ActivityCommonData;
}
