#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/OfferPool.h"
#include "core/data/Reddot.h"
#include "framework/util/BaseTools.h"
#include "tables/ActivityTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot LoginGift = "LoginGift";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_QueryActLoginGift = 11700,
    CS_ActLoginGift = 11701,
    SC_ActLoginGift = 31700,
    SC_ActLoginGiftInfo = 31701,
};

// Gifts for logging in on several days of an event.
class LoginGiftPool : public OfferPool<ActLoginGiftDT> {
public:
    LoginGiftPool();

    DailyQuery f_QueryLoginGift{CS_QueryActLoginGift};
    void f_GetLoginGift(const ActLoginGiftDT& gift, SocketCallbackDT callbacks);

    bool f_IsOpen(const ActLoginGiftDT& gift) const override;
    static DateTime f_GetEnd(const ActLoginGiftDT& gift);
    i32 LoginGiftDay;  // on how many days he has logged in

private:
    bool f_IsEarned(const ActLoginGiftDT& gift) const override { return gift.iCondition <= LoginGiftDay; }
    void f_SetTaken(std::uint8_t giftFlag);
};
