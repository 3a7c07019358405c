#pragma once
#include "core/data/OfferPool.h"
#include "tables/ShopTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot DiscountAllServ = "DiscountAllServ";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_DiscountAllServInfo = 13094,
    CS_DiscountAllServ = 13095,
    SC_DiscountAllServInfo = 33094,
    SC_DiscountAllServ = 33095,
};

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
