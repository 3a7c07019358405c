#pragma once
#include "core/data/OfferPool.h"
#include "tables/ShopTables.h"

enum : int {
    CS_EveryDayHotSaleInfo = 13605,
    CS_EveryDayHotSaleBuy = 13606,
    SC_EveryDayHotSaleBuy = 33606,
};

// What is on sale on each day of the carnival of a new server.
class EveryDayHotSalePool : public OfferPool<EveryDayHotSaleDT> {
public:
    EveryDayHotSalePool();

    void f_EveryDayInfo(SocketCallbackDT callbacks);
    void f_EveryDayBuy(const EveryDayHotSaleDT& goods, SocketCallbackDT callbacks);

    bool f_IsOpen(const EveryDayHotSaleDT& goods) const override;
    int f_GetLimit(const EveryDayHotSaleDT& goods) const override { return goods.iBuyMax; }
    std::string f_GetTime(const EveryDayHotSaleDT& goods) const override;

private:
    bool f_IsEarned(const EveryDayHotSaleDT& goods) const override;
};

namespace DataPool {
inline PoolRef<EveryDayHotSalePool> m_EveryDayHotSalePool;
}
