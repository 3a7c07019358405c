/*
 * Declares the pool that holds the VIP gift packs and the numbers of the messages it trades with
 * the server. A page calls f_GetNewShop, then reads the offers and their contents, and sends a
 * purchase with f_Buy. The red dot name lets a tab mark packs to buy.
 */
#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/OfferPool.h"
#include "core/data/Reddot.h"
#include "core/data/ResourceCommonDT.h"
#include "tables/ShopTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot ShopGiftBuy = "ShopGiftBuy";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_ShopGiftInfo = 10302,
    CS_ShopGiftBuy = 10303,
    SC_ShopGiftInfo = 30302,
};

// Gift packs, which VIPs can buy once or a few times.
class ShopGiftPool : public OfferPool<ShopGiftDT> {
public:
    ShopGiftPool();

    DailyQuery f_GetNewShop{CS_ShopGiftInfo};
    void f_Buy(int sellId, SocketCallbackDT callbacks);

    int f_GetLimit(const ShopGiftDT& gift) const override { return gift.iTimes; }
    std::string f_GetWhyNot(const Offer<ShopGiftDT>& gift) const override;
    static AwardList f_GetContents(const ShopGiftDT& gift);

private:
    bool f_IsEarned(const ShopGiftDT& gift) const override;
};

namespace DataPool {
inline PoolRef<ShopGiftPool> m_ShopGiftPool;
}
