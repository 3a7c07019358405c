/*
 * Holds the rules for trading red packets for prizes: the period of a prize, whether its cost can
 * be paid and how the exchange is sent. How often each prize was taken comes in by message.
 */
#include "events/RedPacketExchangePool.h"

#include "core/ui/UIHoldings.h"
#include "tables/GuildTables.h"

RedPacketExchangePool::RedPacketExchangePool()
    : FestivalPool(tables::m_RedPacketExChangeSC.f_GetAll(), EM_ReddotMsgType::RedPacketExchange) {
    f_HearTimes<i32, i32>(SC_RedPacketExchangeInfo);
}

void RedPacketExchangePool::f_Exchange(int id, SocketCallbackDT callbacks) {
    f_Request(CS_RedPacketExchange, CreateSocketBuf(id), std::move(callbacks));
}

bool RedPacketExchangePool::f_IsOpen(const RedPacketExchangeDT& prize) const {
    return GameTools::f_CheckTime(prize.iTimeBegin, prize.iTimeEnd);
}

bool RedPacketExchangePool::f_IsEarned(const RedPacketExchangeDT& prize) const {
    // Each cost must be covered by itself: with costs of 5 and 10, holdings of 5 and 9 are not
    // enough. An empty cost list counts as paid.
    return std::ranges::all_of(GameTools::f_GetListCommonDT(prize.szConsumeRes), [](const auto& cost) {
        return f_GetGoodNum(cost.mResourceType, cost.mResourceId) >= cost.mResourceNum;
    });
}

const PoolOf redPacketExchangePool(DataPool::m_RedPacketExchangePool);
