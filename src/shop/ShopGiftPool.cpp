/*
 * Keeps how often the player has bought each gift pack, and tells what is in a pack and why he
 * can't buy it. The counts come packed in one number from the server, while prices, VIP limits and
 * contents come from the tables.
 */
#include "shop/ShopGiftPool.h"

#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/util/BitTools.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"

ShopGiftPool::ShopGiftPool() : OfferPool(tables::m_ShopGiftSC.f_GetAll(), EM_ReddotMsgType::ShopGiftBuy) {
    GameSocket::GetInstance().f_AddListener(SC_ShopGiftInfo, this, [this](i64 buyMask) {
        constexpr int kDigits = 16;
        int place = 0;
        // Places follow the order of the table, not the ids: the third gift takes place 3.
        // Reordering rows would mix up the counts, and gifts after the sixteenth get none from
        // here.
        for (const auto* gift : f_GetAll())
            if (++place <= kDigits) f_SetTimes(gift->iId, BitTools::Digit(buyMask, place, kDigits));
        // Comes after the counts are set, so whoever waits for the answer finds them in place.
        f_GetNewShop.f_Answered();
    });
}

void ShopGiftPool::f_Buy(int sellId, SocketCallbackDT callbacks) {
    f_Request(CS_ShopGiftBuy, CreateSocketBuf(sellId), std::move(callbacks));
}

AwardList ShopGiftPool::f_GetContents(const ShopGiftDT& gift) {
    const auto pack = tables::m_BaseGoodsSC.f_GetSC(gift.goods.iId);
    return f_GetAwardPoolDTByAwardId(pack ? pack->iEffectData : 0);
}

// The VIP limit is named first; the common reasons matter once it is met.
std::string ShopGiftPool::f_GetWhyNot(const Offer<ShopGiftDT>& gift) const {
    const bool isAllowed = DataPool::m_UserData->f_GetVipLv() >= gift.row->iVipLimit;
    return isAllowed ? OfferPool::f_GetWhyNot(gift) : fmt::format("VIP {}", gift.row->iVipLimit);
}

// Here a gift counts as earned when the player's VIP level allows it and his sycee covers iNewNum.
bool ShopGiftPool::f_IsEarned(const ShopGiftDT& gift) const {
    const auto& user = *DataPool::m_UserData;
    return user.f_GetVipLv() >= gift.iVipLimit && user.f_GetProperty(eUserAttr_Sycee) >= gift.iNewNum;
}

const PoolOf shopGiftPool(DataPool::m_ShopGiftPool);
