/*
 * Keeps the server's last word on the week fund and derives from it the running day, the state of
 * each award and the red dot. The listeners fill info_, and everything else is computed from that
 * and the server's clock on demand, so the periods need no timer here.
 */
#include "activities/WeekFundPool.h"

#include "core/data/PoolOf.h"
#include "core/data/ReddotMessagePool.h"
#include "core/util/BitTools.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "tables/ActivityTables.h"

namespace {
constexpr int kDays = 7;
constexpr int kDay = BaseTools::kDay;

// The first fund is for new servers, and begins on the day that they open.
constexpr int kOfANewServer = 1;
constexpr int kBuyDays = 7, kAwardDays = 10;
}  // namespace

WeekFundPool::WeekFundPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_WeekFundInfo, this, [this](const WeekFundInfoMsg& info) { info_ = info; });
    // The answer carries the whole flag, not one bit, so it replaces the old one and the day is
    // not needed.
    server.f_AddListener(SC_WeekFundSign, this,
                         [this](u8 /*uDay*/, int awardFlag) { info_.awardFlag = awardFlag; });
    DataPool::m_ReddotMessagePool->f_Follow(this, &WeekFundPool::f_CheckWeekFundRedPoint);
}

void WeekFundPool::f_QueryWeekFundInfo(SocketCallbackDT callbacks) {
    f_Request(CS_WeekFundInfo, {}, std::move(callbacks));
}

void WeekFundPool::f_GetWeekFundAward(int day, SocketCallbackDT callbacks) {
    f_Request(CS_WeekFundSign, CreateSocketBuf(static_cast<std::uint8_t>(day)), std::move(callbacks));
}

RowRef<WeekFundDT> WeekFundPool::f_GetCurWeekFund() const { return tables::m_WeekFundSC.f_GetSC(info_.iId); }

// Without a row this and both ends are 0, so f_GetCurDay finds nothing running.
std::int64_t WeekFundPool::f_GetBegin() const {
    if (info_.iId == kOfANewServer) return GameTools::f_GetZeroTimestamp(GameTools::OpenSeverTime);
    const auto fund = f_GetCurWeekFund();
    return fund ? BaseTools::f_Data2Int(fund->iActivityBegin) : 0;
}

std::int64_t WeekFundPool::f_GetBuyEnd() const {
    if (info_.iId == kOfANewServer) return f_GetBegin() + kBuyDays * kDay;
    const auto fund = f_GetCurWeekFund();
    return fund ? BaseTools::f_Data2Int(fund->iActivityEnd) : 0;
}

std::int64_t WeekFundPool::f_GetAwardEnd() const {
    if (info_.iId == kOfANewServer) return f_GetBegin() + kAwardDays * kDay;
    const auto fund = f_GetCurWeekFund();
    return fund ? BaseTools::f_Data2Int(fund->iAwardEnd) : 0;
}

int WeekFundPool::f_GetCurDay() const {
    const auto now = GameSocket::GetInstance().f_GetServerTime();
    // The end itself is already too late. The range is tested before the division, which rounds
    // toward zero and would make day 0 of the last hours before the beginning. Two and a half days
    // after it, the result is 2.
    const bool isRunning = f_GetBegin() <= now && now < (m_IsBought() ? f_GetAwardEnd() : f_GetBuyEnd());
    return isRunning ? static_cast<int>((now - f_GetBegin()) / kDay) : -1;
}

EM_AwardGetState WeekFundPool::f_GetState(int day) const {
    using enum EM_AwardGetState;
    // Counted from 1 like the awards, so that 0 means none is running. If f_GetCurDay gives 2,
    // today is 3: a buyer can collect days 1 to 3, and day 4 is locked.
    const int today = f_GetCurDay() + 1;
    if (!today) return Invalid;
    if (!m_IsBought() || today < day) return Lock;
    return BitTools::BitTest(info_.awardFlag, day) ? AlreadyGet : CanGet;
}

void WeekFundPool::f_CheckWeekFundRedPoint() const {
    int waiting = 0;
    for (int day = 1; day <= kDays; ++day) waiting += f_GetState(day) == EM_AwardGetState::CanGet;
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::WeekFund, waiting);
}

const PoolOf weekFundPool(DataPool::m_WeekFundPool);
