/*
 * Keeps the state of the online event and finds the award that can be taken now. The state comes
 * whole from one message, but the time online comes from OnlineAwardPool, so f_GetDue needs news
 * from both.
 */
#include "activities/OnlineVipAwardPool.h"

#include "activities/OnlineAwardPool.h"
#include "core/Messages.h"
#include "core/data/PoolOf.h"
#include "core/ui/UIMessageDef.h"
#include "tables/ActivityTables.h"

OnlineVipAwardPool::OnlineVipAwardPool() {
    GameSocket::GetInstance().f_AddListener(SC_EventOnlineVipInfo, this,
                                            [this](const EventOnlineVipInfoMsg& info) {
                                                // Stored before the broadcast, so pages that react
                                                // to it read the new state.
                                                info_ = info;
                                                uiMessages().f_Broadcast(UIMessageDef::UI_ONLINE_VIP_AWARD);
                                            });
}

void OnlineVipAwardPool::f_QueryInfo(SocketCallbackDT callbacks) {
    f_Request(CS_EventOnlineVipInfo, {}, std::move(callbacks));
}

void OnlineVipAwardPool::f_GetAward(int id, SocketCallbackDT callbacks) {
    f_Request(CS_GetEventOnlineVipAward, CreateSocketBuf(id), std::move(callbacks));
}

RowRef<OnlineVipAwardDT> OnlineVipAwardPool::f_GetDue() const {
    if (!f_IsOpen()) return nullptr;
    const int online = DataPool::m_OnlineAwardPool->m_timeSecondToday();
    // Returns the first award in table order that is reached and not taken. An id outside 1 to 4
    // counts as taken in CheckGetAward and is passed over. iTime is in minutes, so 10 needs 600
    // seconds.
    for (const auto& award : tables::m_OnlineVipAwardSC.f_GetAll())
        if (!CheckGetAward(award.iId) && online >= award.iTime * 60) return &award;
    return nullptr;
}

const PoolOf onlineVipAwardPool(DataPool::m_OnlineVipAwardPool);
