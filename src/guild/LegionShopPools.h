#pragma once
#include "core/data/BaseDataPool.h"
#include "shop/CurrencyShopPool.h"
#include "tables/GuildTables.h"
#include "tables/RowRef.h"
#include "tables/ShopTables.h"

enum : int {
    CS_LegionShop = 13030,
    CS_LegionShopTimeLimit = 13031,
    CS_LegionShopInfo = 13032,
    CS_LegionShopTimeLimitIDInfo = 13033,
    SC_LegionShop = 33030,
    SC_LegionShopTimeLimit = 33031,
};

// For what the player contributes to his guild.
class LegionShopPool : public CurrencyShopPool<ReputationShopDT> {
public:
    LegionShopPool();
    void f_Buy(int iId, int iNum, SocketCallbackDT callbacks) override;  // always one
    std::string f_GetWhyNot(const Offer<ReputationShopDT>& goods) const override;
};

// Some goods that the guild has for a while.
struct ShopTimeLimitPoolDT {
    i16 iId;
    i32 m_myBuyTimes;
    i32 m_abuyTimes;  // of the whole guild

    RowRef<LegionShopTimeLimitDT> m_LegionShopTimeLimitDT() const;
};
static_assert(sizeof(ShopTimeLimitPoolDT) == 10);

class ShopTimeLimitPool : public BaseDataPool<ShopTimeLimitPoolDT> {
public:
    ShopTimeLimitPool();

    void f_GetShopBuyTimesInfo(SocketCallbackDT callbacks);
    void f_ShopBuy(const ShopTimeLimitPoolDT& goods, SocketCallbackDT callbacks);  // always one
};

namespace DataPool {
inline PoolRef<LegionShopPool> m_ShopLegionPool;
inline PoolRef<ShopTimeLimitPool> m_ShopTimeLimitPool;
}  // namespace DataPool
