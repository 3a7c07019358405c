#pragma once
#include "core/data/OfferPool.h"
#include "tables/ShopTables.h"

// Gifts for everybody, for as much as the whole server has bought at a discount.
class DiscountAllServPool : public OfferPool<DiscountAllServDT> {
public:
    DiscountAllServPool();

    void f_OpenServInfo(SocketCallbackDT callbacks);
    void f_OpenServGet(int id, SocketCallbackDT callbacks);

    int f_GetLimit(const DiscountAllServDT& gift) const override { return gift.iAllowGetNum; }
    int m_BuyCount = 0;  // of the whole server

private:
    bool f_IsEarned(const DiscountAllServDT& gift) const override { return m_BuyCount >= gift.iGetLimit; }
};
