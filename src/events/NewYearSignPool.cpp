/*
 * Runs the festival's daily sign-in: how many days are signed, which day is next and whether its
 * award can be taken. The server sends the count and the time of the last signing, and the answers
 * to the pages are derived from these two, the table and today's recharge. The red dot uses the
 * same checks, and also whether the page has been seen.
 */
#include "events/NewYearSignPool.h"

#include "core/data/PoolOf.h"
#include "core/data/ReddotMessagePool.h"
#include "core/util/GameTools.h"
#include "events/NewYearAct.h"
#include "framework/util/BaseTools.h"
#include "shop/RechargePool.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"

NewYearSignPool::NewYearSignPool() {
    GameSocket::GetInstance().f_AddListener(SC_NewYearSignInfo, this,
                                            [this](u8 eSignedDays, int lastSignedTime) {
                                                signedCount = eSignedDays;
                                                lastSignTime = lastSignedTime;
                                            });
    DataPool::m_ReddotMessagePool->f_Follow(this, &NewYearSignPool::CheckRedPoint);
}

void NewYearSignPool::f_RequestSignInfo(SocketCallbackDT callbacks) {
    f_Request(CS_NewYearSignInfo, {}, std::move(callbacks));
}

void NewYearSignPool::f_GetSign(SocketCallbackDT callbacks) {
    f_Request(CS_NewYearSign, {}, std::move(callbacks));
}

bool NewYearSignPool::f_IsOpen() {
    const auto& days = GameTools::f_GetGameParam(eParam_FestivalSignDays);
    return GameTools::f_CheckTime(days.iParam1, days.iParam2);
}

std::int64_t NewYearSignPool::f_GetPeriodEnd() {
    const auto& days = GameTools::f_GetGameParam(eParam_FestivalSignDays);
    const auto begin = BaseTools::f_Data2Int(days.iParam1), end = BaseTools::f_Data2Int(days.iParam2);
    const auto length = std::int64_t{days.iParam3} * BaseTools::kDay;
    // Without a period length of at least a day the festival counts as one period. This also keeps
    // the division below from dividing by zero.
    if (length < 1) return end;
    const auto now = GameSocket::GetInstance().f_GetServerTime();
    // Whole periods that have passed, plus the current one. With periods of 7 days and 9 days
    // gone, 9 / 7 + 1 is 2, so the period ends 14 days after the beginning, or with the festival
    // if that is sooner.
    return std::min(begin + ((now - begin) / length + 1) * length, end);
}

bool NewYearSignPool::f_IsToday(int day) const {
    // Days are signed strictly in order: with 3 signed, only day 4 can pass, and not before the
    // server's date differs from that of the last signing.
    return day == signedCount + 1 && day <= std::ssize(tables::m_NewYearSignSC.f_GetAll()) && f_IsOpen() &&
           !GameTools::f_CheckSameDay(GameSocket::GetInstance().f_GetServerTime(), lastSignTime);
}

EM_AwardGetState NewYearSignPool::f_GetState(int day) const {
    using enum EM_AwardGetState;
    if (day <= signedCount) return AlreadyGet;
    if (!f_IsToday(day)) return Lock;
    // f_IsToday has held day within the table and signedCount is not negative, so day - 1 is a
    // valid index.
    const auto& row = tables::m_NewYearSignSC.f_GetAll()[static_cast<std::size_t>(day - 1)];
    return DataPool::m_RechargePool->f_GetAllRechageMoneyToday() >= row.iRechargeNum ? CanGet : Lock;
}

void NewYearSignPool::f_SeeSign() {
    // Set before the check, which reads it.
    isSeeGrandSignPage = true;
    CheckRedPoint();
}

void NewYearSignPool::CheckRedPoint() const {
    const int next = signedCount + 1;
    // Until the page has been seen, the next day shows the dot even if too little is paid for it.
    // Afterwards it shows only when the award can be taken.
    const bool waits =
        f_IsToday(next) && (!isSeeGrandSignPage || f_GetState(next) == EM_AwardGetState::CanGet);
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::NewYearSign, f_IsFestivalLevel() && waits);
}

const PoolOf newYearSignPool(DataPool::m_NewYearSignPool);
