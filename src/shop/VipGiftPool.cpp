/*
 * Keeps the daily VIP gifts: the server's flags say which are taken, and a gift's id is compared
 * with the player's VIP level.
 */
#include "shop/VipGiftPool.h"

#include "core/data/UserData.h"
#include "core/util/BitTools.h"
#include "tables/ShopTables.h"

VipGiftPool::VipGiftPool() : OfferPool(tables::m_VipGiftSC.f_GetAll(), EM_ReddotMsgType::VipGift) {
    GameSocket::GetInstance().f_AddListener(SC_VipGiftInfo, this, [this](int bGetFlag) {
        int place = 0;
        // Place 1 belongs to the first row, so the table's order must match the server's flags.
        for (const auto* gift : f_GetAll()) f_SetTimes(gift->iId, BitTools::BitTest(bGetFlag, ++place));
    });
}

void VipGiftPool::f_GetAward(const VipGiftDT& gift, SocketCallbackDT callbacks) {
    f_Request(CS_VipGift, CreateSocketBuf(static_cast<std::uint8_t>(gift.iId)), std::move(callbacks));
}

bool VipGiftPool::f_IsOpen(const VipGiftDT& gift) const {
    const int level = DataPool::m_UserData->f_GetVipLv();
    // At level 3 he sees gifts 3 and 4, but has earned none above 3.
    return gift.iId == level || gift.iId == level + 1;
}

bool VipGiftPool::f_IsEarned(const VipGiftDT& gift) const {
    return gift.iId <= DataPool::m_UserData->f_GetVipLv();
}

const PoolOf vipGiftPool(DataPool::m_VipGiftPool);
