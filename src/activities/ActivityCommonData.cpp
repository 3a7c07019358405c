/*
 * Keeps the player's state for the small welfare gifts (meals, lucky symbols, the man of wealth,
 * month cards, phone binding) and sends the requests about them. The constructor sets up listeners
 * that copy server messages into the fields, and the getters and Check methods work from those. A
 * request mostly changes nothing here by itself: the new state comes with a message, except for
 * the month card sycee, which is noted through a callback. The Check methods turn the state into
 * red dots and are handed to the reddot pool to follow. Meals and visits also hang on the server's
 * time.
 */
#include "activities/ActivityCommonData.h"

#include "core/data/AwardPool.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/util/BitTools.h"
#include "framework/util/BaseTools.h"
#include "heroes/FightPowerNews.h"
#include "tables/ActivityTables.h"

namespace {
void setReddot(Reddot type, bool waits) { DataPool::m_ReddotMessagePool->f_MsgSet(type, waits); }

// Takes the server's time, so the clock of the device has no say in when a meal is open.
int hour() { return BaseTools::time_t2DateTime(GameSocket::GetInstance().f_GetServerTime()).hour; }
// Whole hours are compared, so noon lasts from 12:00 to 13:59, and the evening likewise from 18:00
// to 19:59.
bool isNoon() { return hour() == 12 || hour() == 13; }
bool isEvening() { return hour() == 18 || hour() == 19; }

bool isPhone(std::string_view phone) { return phone.size() == 11; }
}  // namespace

ActivityCommonData::ActivityCommonData() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_GetPower, this, [this](int /*LatestTime*/, u8 state) { f_OnMeal(state); });
    server.f_AddListener(SC_LuckySymbol, this, [this](int /*LatestTime*/, int Count, int Status) {
        ActLuckySymbolBuyTimes = Count;
        ActLuckySymbolIsGetMask = Status;
    });
    server.f_AddListener(SC_WealthManInfo, this, [this](const WealthManInfoMsg& info) { wealth_ = info; });
    server.f_AddListener(SC_QueryMonthCard, this, [this](const std::array<MonthCardMsg, 2>& cards) {
        monthCards_ = cards;
        // exchange returns the old flag while it sets the new one: f_TellPower gets false for the
        // first answer and true for each later one. The cards are stored before that, so whatever
        // it reads from here is already new.
        f_TellPower(std::exchange(areMonthCardsKnown_, true));
    });
    server.f_AddListener(SC_PhoneBindInfo, this, [this](u8 bindFlag, u8 getAwardFlag) {
        isBindPhone = bindFlag == 1;
        isGetBindAward = getAwardFlag == 1;
    });
    server.f_AddListener(SC_PhoneBindAward, this, [](std::span<const ResourceAwardMsg> awards) {
        if (!awards.empty()) f_OpenPage(GainAwardParam{AwardList(awards.begin(), awards.end())});
    });
    auto& reddots = *DataPool::m_ReddotMessagePool;
    for (const auto count :
         {&ActivityCommonData::CheckGetPowerRedPoint, &ActivityCommonData::CheckWealthManRedPoint,
          &ActivityCommonData::CheckLuckySymbolRedPoint, &ActivityCommonData::CheckMonthCardRedPoint})
        reddots.f_Follow(this, count);
}

// The request doesn't name a meal. Which one it was, f_OnMeal works out from the hour at which the
// answer is handled.
void ActivityCommonData::f_Eat(SocketCallbackDT callbacks) {
    f_Request(CS_GetPower, {}, std::move(callbacks));
}

// At noon the evening flag has no say: at 13:00 with isEatNoon set this is false, even if
// isEatNight isn't. Outside both meals isEvening() makes it false.
bool ActivityCommonData::f_CanEat() const { return isNoon() ? !isEatNoon : isEvening() && !isEatNight; }

// Tells either that the player has just eaten, or which meals of the day he has had.
void ActivityCommonData::f_OnMeal(int state) {
    // The values are those of the message: 0 and 1 report a meal just eaten, 3 to 6 the state of
    // the day. A 2, or anything else outside these, changes no field.
    enum { Eaten, EatenWithSycee, OnlyNoon = 3, Both, OnlyEvening, None };
    if (state == Eaten || state == EatenWithSycee) {
        isGetSycee = state == EatenWithSycee;
        // Adds to what is known, so an evening meal doesn't wipe out the one at noon. The branch
        // below overwrites both flags instead, and so a 6 clears them.
        isEatNoon |= isNoon();
        isEatNight |= isEvening();
    } else if (state >= OnlyNoon && state <= None) {
        isEatNoon = state == OnlyNoon || state == Both;
        isEatNight = state == OnlyEvening || state == Both;
    }
    f_GetPowerInfo.f_Answered();
}

void ActivityCommonData::CheckGetPowerRedPoint() { setReddot(EM_ReddotMsgType::BanQuet, f_CanEat()); }

void ActivityCommonData::f_LuckySymbolInfo(SocketCallbackDT callbacks) {
    f_Request(CS_LuckySymbol, {}, std::move(callbacks));
}

void ActivityCommonData::f_LuckySymbolGet(int chest, SocketCallbackDT callbacks) {
    f_Request(CS_GetTreasureBox, CreateSocketBuf(static_cast<std::uint8_t>(chest)), std::move(callbacks));
}

// Beyond the table, all cost as much as the last one.
RowRef<ActLuckySymbolDT> ActivityCommonData::f_GetNextLuckySymbol() const {
    auto& symbols = tables::m_ActLuckySymbolSC;
    // Rows are looked up by the number of the purchase: with none bought yet, the next one is row
    // 1.
    if (const auto next = symbols.f_GetSC(ActLuckySymbolBuyTimes + 1)) return next;
    // Null comes back just for an empty table, and callers have to allow for that.
    return symbols.f_GetAll().empty() ? nullptr : &symbols.f_GetAll().back();
}

EM_AwardGetState ActivityCommonData::f_GetLuckySymbolBox(int chest) const {
    using enum EM_AwardGetState;
    // Chest 2 needs 5 * 2 = 10 symbols: at 9 it is locked, at 10 it can be taken. The mask is read
    // only for a chest that has been earned.
    if (ActLuckySymbolBuyTimes < kSymbolsForABox * chest) return Lock;
    return BitTools::Digit(ActLuckySymbolIsGetMask, chest, kLuckyBoxes) == 1 ? AlreadyGet : CanGet;
}

void ActivityCommonData::CheckLuckySymbolRedPoint() {
    const auto next = f_GetNextLuckySymbol();
    setReddot(EM_ReddotMsgType::LuckySymbolFree, next && next->iBuyPrice < 1);
}

void ActivityCommonData::f_WealthManGet(SocketCallbackDT callbacks) {
    f_Request(CS_GetWealth, {}, std::move(callbacks));
}

void ActivityCommonData::f_WealthManFortune(SocketCallbackDT callbacks) {
    f_Request(CS_GetWealthFortune, {}, std::move(callbacks));
}

int ActivityCommonData::WealthTotalTimes() const {
    // Yesterday counts whole or not at all. With 3 visits then, the bowl left and 1 visit today
    // the total is 4; with 2 visits then, it is 1.
    const bool carried = !wealth_.yesterdayBoxCount && wealth_.yesterdayTimeCount >= maxWealthTimes;
    return wealth_.todayTimeCount + (carried ? wealth_.yesterdayTimeCount : 0);
}

int ActivityCommonData::WealthTotalFortune() const {
    auto& levels = tables::m_WealthManSC;
    auto level = levels.f_GetSC(DataPool::m_UserData->f_GetProperty(eUserAttr_Level));
    // A level that has no row is treated like the last row.
    if (!level && !levels.f_GetAll().empty()) level = &levels.f_GetAll().back();
    // The share of one visit is rounded down before it is multiplied: a reward of 1000 gives 1000
    // / 6 = 166 a visit, so 664 after four.
    return level ? WealthTotalTimes() * (level->totalReward.iNum / (2 * maxWealthTimes)) : 0;
}

bool ActivityCommonData::WealthManComes() const {
    return WealthDayTimes() < maxWealthTimes &&
           GameSocket::GetInstance().f_GetServerTime() >= f_GetWealthTime();
}

void ActivityCommonData::CheckWealthManRedPoint() {
    // A full bowl keeps the dot alive when no visit is due: after 3 visits yesterday and 3 today
    // he comes no more, yet the total of 6 can be collected.
    setReddot(EM_ReddotMsgType::WealthMan, WealthManComes() || WealthBoxCanGet());
}

// The server doesn't tell that this was the sycee of today.
void ActivityCommonData::f_GetMonthCardSycee(EM_MonthCardType type, SocketCallbackDT callbacks) {
    // Types count from 1 and the array from 0, so Card50, which is 2, sits at index 1. Setting
    // awardTimes to 1 makes f_IsCanGet false, which takes this card out of the red dot.
    f_Request(CS_GetMonthCardSycee, CreateSocketBuf(type),
              callbacks.f_After({this, [=, this] { monthCards_[type - 1U].awardTimes = 1; }}));
}

void ActivityCommonData::CheckMonthCardRedPoint() {
    setReddot(EM_ReddotMsgType::MonthCardGet, std::ranges::any_of(monthCards_, &MonthCardMsg::f_IsCanGet));
}

void ActivityCommonData::f_RequestSendPhoneCode(std::string_view phone, SocketCallbackDT callbacks) {
    // A number of the wrong length never reaches the server; the caller hears of it through the
    // same fail callback as for a refused request.
    if (!isPhone(phone)) return void(callbacks.m_zqCallbackFail(eOR_HponeNoErr));
    f_Request(CS_SendPhoneCode, CreateSocketBuf(Text<14>(phone)), std::move(callbacks));
}

void ActivityCommonData::f_RequestBindPhone(std::string_view phone, int code, SocketCallbackDT callbacks) {
    if (!isPhone(phone)) return void(callbacks.m_zqCallbackFail(eOR_HponeNoErr));
    // The number goes out again beside the code, since nothing here remembers it from
    // f_RequestSendPhoneCode.
    f_Request(CS_PhoneBind, CreateSocketBuf(Text<14>(phone), code), std::move(callbacks));
}

void ActivityCommonData::f_RequestGetBindPhoneAward(SocketCallbackDT callbacks) {
    f_Request(CS_PhoneBindAward, {}, std::move(callbacks));
}

const PoolOf activityCommonData(DataPool::m_ActivityCommonData);
