#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/OfferPool.h"
#include "core/data/ResourceCommonDT.h"
#include "tables/ShopTables.h"

enum : int {
    CS_ShopResourceInfo = 10304,
    CS_ShopResourceBuy = 10305,
    SC_ShopResourceInfo = 30304,
};

// Goods for sycee. Each purchase of a day may cost more than the one before, and VIPs can buy more often.
class ShopResourcePool : public OfferPool<ShopResourceDT> {
public:
    ShopResourcePool();

    DailyQuery f_GetNewShop{CS_ShopResourceInfo};
    void f_Buy(int iId, int iBuyNum, SocketCallbackDT callbacks);

    const Offer<ShopResourceDT>* f_GetShopPoolDtByTypeAndId(EM_ResourceType type, int tempId) const;
    // What the next purchases cost, one by one. All beyond the last cost as much as that.
    static std::vector<int> f_GetPrices(const Offer<ShopResourceDT>& goods);
    static std::int64_t f_GetTotal(const std::vector<int>& prices, int count);

    int f_GetLevel(const ShopResourceDT& goods) const override { return goods.iShowLv; }
    int f_GetLimit(const ShopResourceDT& goods) const override;
    static int f_GetLimit(const ShopResourceDT& goods, int vipLevel);
};

namespace DataPool {
inline PoolRef<ShopResourcePool> m_ShopResourcePool;
}
