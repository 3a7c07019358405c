/*
 * Keeps the login gifts of an event: which rows belong to it, when each is open, and which are
 * taken. The server sends the number of login days and a set of bits, and f_SetTaken turns the
 * bits into a count of 0 or 1 for each gift.
 */
#include "activities/LoginGiftPool.h"

#include <ranges>

#include "core/util/BitTools.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "tables/ActivityTables.h"

namespace {
// The table is shared with the new server gifts, which have itype 2.
constexpr auto kOfAnEvent = [](const ActLoginGiftDT& gift) { return gift.itype == 1; };

// "2020;1;31;23;59;59"
DateTime toDateTime(std::string_view text) {
    auto parts = BaseTools::f_String2ArrayInt(text);
    // Guarantees six parts before they are indexed: a text with only a date gets zeros for the
    // time, and parts beyond the sixth are dropped.
    parts.resize(6);
    return {parts[0], parts[1], parts[2], parts[3], parts[4], parts[5]};
}
}  // namespace

LoginGiftPool::LoginGiftPool()
    : OfferPool(tables::m_ActLoginGiftSC.f_GetAll() | std::views::filter(kOfAnEvent),
                EM_ReddotMsgType::LoginGift) {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_ActLoginGiftInfo, this, [this](u8 totalDay, u8 giftFlag) {
        LoginGiftDay = totalDay;
        f_SetTaken(giftFlag);
    });
    // The flag covers all the gifts, so the day just taken isn't needed.
    server.f_AddListener(SC_ActLoginGift, this,
                         [this](u8 /*uGetDay*/, u8 giftFlag) { f_SetTaken(giftFlag); });
}

void LoginGiftPool::f_GetLoginGift(const ActLoginGiftDT& gift, SocketCallbackDT callbacks) {
    // The server knows a gift by its number of login days, not by its row id. The same number
    // picks its bit in f_SetTaken.
    f_Request(CS_ActLoginGift, CreateSocketBuf(static_cast<std::uint8_t>(gift.iCondition)),
              std::move(callbacks));
}

bool LoginGiftPool::f_IsOpen(const ActLoginGiftDT& gift) const {
    return GameTools::f_CheckTime(toDateTime(gift.szStartTime), f_GetEnd(gift));
}

DateTime LoginGiftPool::f_GetEnd(const ActLoginGiftDT& gift) { return toDateTime(gift.szEndTime); }

void LoginGiftPool::f_SetTaken(std::uint8_t giftFlag) {
    for (const auto* gift : f_GetAll())
        f_SetTimes(gift->iId, BitTools::BitTest(giftFlag, gift->row->iCondition));
}
