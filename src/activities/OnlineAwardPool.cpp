/*
 * Keeps the awards for time spent online today. The server reports the weekday, the seconds so far
 * and the state of each award, and from then on the pool counts the time by the server's clock.
 */
#include "activities/OnlineAwardPool.h"

#include "tables/ActivityTables.h"

OnlineAwardPool::OnlineAwardPool()
    : OfferPool(tables::m_OnlineAwardSC.f_GetAll(), EM_ReddotMsgType::OnlineAward) {
    GameSocket::GetInstance().f_AddListener(SC_OpenServOnlineAwardInfo, this,
                                            &OnlineAwardPool::Callback_OnlineInfo);
}

void OnlineAwardPool::f_QueryInfo(SocketCallbackDT callbacks) {
    f_Request(CS_OpenServOnlineAwardInfo, {}, std::move(callbacks));
}

void OnlineAwardPool::f_GetAward(const OnlineAwardDT& award, SocketCallbackDT callbacks) {
    f_Request(CS_OpenServOnlineAward, CreateSocketBuf(award.iId), std::move(callbacks));
}

i32 OnlineAwardPool::m_timeSecondToday() const {
    // Zero means that the server hasn't reported yet, and no time is counted.
    return onlineSince_ ? GameSocket::GetInstance().f_GetServerTime() - onlineSince_ : i32();
}

void OnlineAwardPool::Callback_OnlineInfo(int week, int seconds, std::span<const OnlineAwardInfoMsg> awards) {
    week_ = week % 7;
    // Turns a duration into a starting point, so the time grows without more messages: 600 seconds
    // reported at 10000 store 9400, and at 10060 the result is 660.
    onlineSince_ = GameSocket::GetInstance().f_GetServerTime() - seconds;
    for (const auto& [id, state] : awards) f_SetTimes(id, state == 0);
}

const PoolOf onlineAwardPool(DataPool::m_OnlineAwardPool);
