#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/OfferPool.h"
#include "core/data/Reddot.h"
#include "tables/ActivityTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot LoginGiftNewServ = "LoginGiftNewServ";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_QueryActLoginGiftNewServ = 11702,
    CS_ActLoginGiftNewServ = 11703,
    SC_ActLoginGiftNewServ = 31702,
    SC_NewServGift = 31703,
};

// A gift for each of the first seven days of a server.
class NewServGiftPool : public OfferPool<ActLoginGiftDT> {
public:
    static constexpr int kDays = 7;

    NewServGiftPool();

    DailyQuery f_QueryLoginGiftNewServ{CS_QueryActLoginGiftNewServ};
    void f_GetLoginGiftNewServ(const ActLoginGiftDT& gift, SocketCallbackDT callbacks);

    // Whether one is left, for today or a later one of these days. Otherwise the player doesn't see them.
    bool IsOpenNewSvrGift() const { return isOpen_; }
    int LoginGiftOpenSevDayNewServ = 0;  // which day it is

private:
    bool f_IsEarned(const ActLoginGiftDT& gift) const override {
        return gift.iday <= LoginGiftOpenSevDayNewServ;
    }
    void f_Update(i32 uCurDay, i32 giftFlag);

    bool isOpen_ = false;
};
