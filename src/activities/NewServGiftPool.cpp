/*
 * Keeps the gifts for the first days of a server. Both messages from the server carry the current
 * day and a flag and end in f_Update, which works out what is taken and whether the tab still has
 * something to offer.
 */
#include "activities/NewServGiftPool.h"

#include <ranges>

#include "core/util/BitTools.h"
#include "tables/ActivityTables.h"

namespace {
constexpr auto kOfANewServer = [](const ActLoginGiftDT& gift) { return gift.itype == 2; };
}  // namespace

NewServGiftPool::NewServGiftPool()
    : OfferPool(tables::m_ActLoginGiftSC.f_GetAll() | std::views::filter(kOfANewServer),
                EM_ReddotMsgType::LoginGiftNewServ) {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_ActLoginGiftNewServ, this, &NewServGiftPool::f_Update);
    server.f_AddListener(SC_NewServGift, this, &NewServGiftPool::f_Update);
}

void NewServGiftPool::f_GetLoginGiftNewServ(const ActLoginGiftDT& gift, SocketCallbackDT callbacks) {
    f_Request(CS_ActLoginGiftNewServ, CreateSocketBuf(gift.iday), std::move(callbacks));
}

// A digit of the flag for each day says 1 when its gift waits for the player.
void NewServGiftPool::f_Update(i32 uCurDay, i32 giftFlag) {
    // Must be set before the loop below, because f_IsEarned compares each gift with this day.
    LoginGiftOpenSevDayNewServ = uCurDay;
    const auto waits = [=](const auto* gift) {
        return uCurDay <= kDays && BitTools::Digit(giftFlag, gift->row->iday) == 1;
    };
    isOpen_ = std::ranges::any_of(f_GetAll(), waits);
    // A gift counts as taken when its day has come but it no longer waits. On day 3, a gift of day
    // 2 whose digit isn't 1 is taken, while one of day 5 is merely not due yet. After day 7
    // nothing waits, so every gift counts as taken.
    for (const auto* gift : f_GetAll()) f_SetTimes(gift->iId, f_IsEarned(*gift->row) && !waits(gift));
}
