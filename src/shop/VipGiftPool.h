#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/OfferPool.h"
#include "core/data/Reddot.h"
#include "tables/ShopTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot VipGift = "VipGift";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_VipGiftInfo = 15032,
    CS_VipGift = 15033,
    SC_VipGiftInfo = 35032,
};

// A gift each day for VIPs. The player sees the one of his level, and the next one, which he could have.
class VipGiftPool : public OfferPool<VipGiftDT> {
public:
    VipGiftPool();

    DailyQuery f_RequestInfo{CS_VipGiftInfo};
    void f_GetAward(const VipGiftDT& gift, SocketCallbackDT callbacks);

    bool f_IsOpen(const VipGiftDT& gift) const override;

private:
    bool f_IsEarned(const VipGiftDT& gift) const override;
};

namespace DataPool {
inline PoolRef<VipGiftPool> m_VipGiftPool;
}
