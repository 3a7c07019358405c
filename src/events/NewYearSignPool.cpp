#include "events/NewYearSignPool.h"

#include "core/data/DataPool.h"
#include "core/data/PoolOf.h"
#include "core/data/ReddotMessagePool.h"
#include "core/util/GameTools.h"
#include "events/NewYearAct.h"
#include "shop/RechargePool.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"

NewYearSignPool::NewYearSignPool() {
    GameSocket::GetInstance().f_AddListener(SC_NewYearSignInfo, this,
                                            [this](u8 eSignedDays, int lastSignedTime) {
                                                signedCount = eSignedDays;
                                                lastSignTime = lastSignedTime;
                                                CheckRedPoint();
                                            });
}

void NewYearSignPool::f_RequestSignInfo(SocketCallbackDT callbacks) {
    f_Request(CS_NewYearSignInfo, {}, std::move(callbacks));
}

void NewYearSignPool::f_GetSign(SocketCallbackDT callbacks) {
    f_Request(CS_NewYearSign, {}, std::move(callbacks));
}

bool NewYearSignPool::f_IsOpen() {
    constexpr int kDays = 50;
    const auto& days = GameTools::f_GetGameParam(kDays);
    return GameTools::f_CheckTime(days.iParam1, days.iParam2);
}

EM_AwardGetState NewYearSignPool::f_GetState(int day) const {
    using enum EM_AwardGetState;
    if (day <= signedCount) return AlreadyGet;
    const auto days = tables().m_NewYearSignSC.f_GetAll();
    const auto next = static_cast<std::size_t>(signedCount);
    const bool isNext = day == signedCount + 1 && next < days.size() && f_IsOpen() &&
                        !GameTools::f_CheckSameDay(GameSocket::GetInstance().f_GetServerTime(), lastSignTime);
    return isNext && DataPool::m_RechargePool->f_GetAllRechageMoneyToday() >= days[next].iRechargeNum ? CanGet
                                                                                                      : Lock;
}

void NewYearSignPool::f_SeeSign() {
    isSeeGrandSignPage = true;
    CheckRedPoint();
}

void NewYearSignPool::CheckRedPoint() const {
    const bool isOver = signedCount >= std::ssize(tables().m_NewYearSignSC.f_GetAll());
    const bool isNew = !isSeeGrandSignPage && f_IsOpen() && !isOver;
    const bool waits = isNew || f_GetState(signedCount + 1) == EM_AwardGetState::CanGet;
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::NewYearSign, f_IsFestivalLevel() && waits);
}

const PoolOf pool(DataPool::m_NewYearSignPool);
