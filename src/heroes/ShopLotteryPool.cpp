#include "heroes/ShopLotteryPool.h"

#include "core/data/DataPool.h"
#include "core/data/ReddotMessagePool.h"
#include "framework/util/Saturated.h"

void ShopLotteryPool::f_GetLotteryShopInfo(SocketCallbackDT callbacks) {
    if (!f_Count()) return f_Request(CS_ShopLotteryInfo, {}, std::move(callbacks));
    CheckRedDot();
    callbacks.m_zqCallbackSuc();
}

void ShopLotteryPool::f_Buy(int iId, int times, SocketCallbackDT callbacks) {
    lotteryId = iId;
    f_Request(CS_ShopLotteryBuy,
              CreateSocketBuf(static_cast<std::uint8_t>(iId), static_cast<std::uint8_t>(times)),
              std::move(callbacks));
}

void ShopLotteryPool::CheckRedDot() {
    constexpr std::array kReddots{std::pair{1, EM_ReddotMsgType::NorAdmiralFree},
                                  std::pair{2, EM_ReddotMsgType::GenAdmiralFree}};
    const int now = GameSocket::GetInstance().f_GetServerTime();
    for (const auto& [id, reddot] : kReddots) {
        const auto* lottery = f_GetForId(id);
        const auto* row = lottery ? lottery->m_ShopLotteryDT() : nullptr;
        DataPool::m_ReddotMessagePool->f_MsgSet(
            reddot, row && f_Difference(now, lottery->lastFreeTime) > row->iFreeCD * 60);
    }
}

const PoolOf pool(DataPool::m_ShopLotteryPool);
