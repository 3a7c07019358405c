/*
 * Keeps the time at which the player reached each level and derives from it which gifts are on
 * sale. The server sends these times and the purchase counts in separate messages, and both
 * requests leave the stored data alone.
 */
#include "events/RankGiftPool.h"

#include "core/data/UserData.h"
#include "framework/util/BaseTools.h"
#include "tables/ShopTables.h"

struct RankAllowMsg {
    i32 Rank;
    i32 TimeStamp;
};
// Messages are read as a span of this struct, so its size must match an entry of two 32-bit
// values.
static_assert(sizeof(RankAllowMsg) == 8);

RankGiftPool::RankGiftPool() : OfferPool(tables::m_RankGiftSC.f_GetAll(), EM_ReddotMsgType::RankGiftBuy) {
    f_HearTimes<i32, u8>(SC_GiftBuy);
    GameSocket::GetInstance().f_AddListener(SC_RankAllow, this, [this](std::span<const RankAllowMsg> levels) {
        // Adds or replaces single levels; those that a message leaves out keep their time.
        for (const auto& [level, time] : levels) levelTimes_[level] = time;
    });
}

void RankGiftPool::f_RequestRankGiftInfo(SocketCallbackDT callbacks) {
    f_Request(CS_QueryRankGfit, {}, std::move(callbacks));
}

void RankGiftPool::f_BuyRankGift(int giftId, SocketCallbackDT callbacks) {
    f_Request(CS_RankGift, CreateSocketBuf(giftId), std::move(callbacks));
}

i32 RankGiftPool::getLevelUpTime(int level) const {
    const auto reached = levelTimes_.find(level);
    return reached == levelTimes_.end() ? i32() : reached->second;
}

bool RankGiftPool::f_IsOpen(const RankGiftDT& gift) const {
    // Both must hold: a level without a stored time counts from 0, so its gifts are closed even if
    // the player's level is high enough.
    return DataPool::m_UserData->f_GetProperty(eUserAttr_Level) >= gift.iOpenLevel &&
           GameSocket::GetInstance().f_GetServerTime() < getLevelUpTime(gift.iOpenLevel) + BaseTools::kDay;
}

const PoolOf rankGiftPool(DataPool::m_RankGiftPool);
