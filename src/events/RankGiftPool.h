#pragma once
#include <map>

#include "core/data/OfferPool.h"
#include "core/data/Reddot.h"
#include "tables/ShopTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot RankGiftBuy = "RankGiftBuy";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_RankGift = 11400,
    CS_QueryRankGfit = 11401,
    SC_RankAllow = 32401,
    SC_GiftBuy = 32402,
};

// Gifts that are cheap for a day after the player has reached their level.
class RankGiftPool : public OfferPool<RankGiftDT> {
public:
    RankGiftPool();

    void f_RequestRankGiftInfo(SocketCallbackDT callbacks = {});
    void f_BuyRankGift(int giftId, SocketCallbackDT callbacks);

    bool f_IsOpen(const RankGiftDT& gift) const override;
    int f_GetLimit(const RankGiftDT& gift) const override { return gift.iBuyTime; }
    // When he has reached that level, in Unix seconds; 0: not yet.
    i32 getLevelUpTime(int level) const;
    // Whether there is something to buy.
    bool f_CheckGiftIsOpen() const { return f_CountCanGet() > 0; }

private:
    std::map<int, i32> levelTimes_;
};

namespace DataPool {
inline PoolRef<RankGiftPool> m_RankGiftPool;
}
