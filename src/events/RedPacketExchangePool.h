/*
 * Declares the pool of red packet prizes and its message numbers. It tells its base class when a
 * prize is open, how often it may be taken and whether the player can pay for it, and offers the
 * query and the exchange to pages.
 */
#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/Reddot.h"
#include "events/FestivalPool.h"
#include "tables/GuildTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot RedPacketExchange = "RedPacketExchange";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_RedPacketExchange = 15100,
    CS_RedPacketExchangeInfo = 15101,
    SC_RedPacketExchangeInfo = 35101,
};

// Red packets, which the player trades for prizes.
class RedPacketExchangePool : public FestivalPool<RedPacketExchangeDT> {
public:
    RedPacketExchangePool();

    DailyQuery f_QueryInfo{CS_RedPacketExchangeInfo};
    // Takes the id of a prize and sends one exchange without checking cost or limit first.
    void f_Exchange(int id, SocketCallbackDT callbacks);

    bool f_IsOpen(const RedPacketExchangeDT& prize) const override;
    int f_GetLimit(const RedPacketExchangeDT& prize) const override { return prize.iExchangeTimes; }

private:
    bool f_IsEarned(const RedPacketExchangeDT& prize) const override;
};

namespace DataPool {
inline PoolRef<RedPacketExchangePool> m_RedPacketExchangePool;
}
