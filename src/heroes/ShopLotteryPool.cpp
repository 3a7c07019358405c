/*
 * Keeps the lotteries that the server lists, and reckons from them the wait for a free draw, the
 * price and the draws left until a rare hero. Draws go out through f_Buy, and CheckRedDot marks
 * the lotteries that have a free one.
 */
#include "heroes/ShopLotteryPool.h"

#include "core/data/AwardPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/ui/UIHoldings.h"
#include "core/util/GameTools.h"

int ShopLotteryPoolDT::f_GetSecondsToFree() const {
    // iFreeCD is in minutes: 5 makes 300 seconds, so 100 seconds after the last free draw 200 are
    // left.
    const int wait = m_ShopLotteryDT() ? m_ShopLotteryDT()->iFreeCD * 60 : 0;
    return wait - (GameSocket::GetInstance().f_GetServerTime() - lastFreeTime);
}

std::string ShopLotteryPoolDT::f_GetDrawsToRare() const {
    constexpr int kOrangeIn = 2156, kPurpleIn = 2157, kPurpleNow = 2158, kOrangeNow = 2159;
    // Runs from 10 down to 1 and is never 0: 27 draws leave 3, 29 leave 1, and 30 begin again at
    // 10. At 1 the text for the coming draw is used.
    const int draws = 10 - totalTimes % 10;
    const bool isOrdinary = iId == 1;
    return draws > 1 ? tr(isOrdinary ? kPurpleIn : kOrangeIn, draws)
                     : tr(isOrdinary ? kPurpleNow : kOrangeNow);
}

ResourceCommonDT f_GetLotteryCost(const ShopLotteryDT& lottery, int times) {
    const auto cost = [](std::string_view text) { return GameTools::f_GetListCommonDT(text); };
    // The token price must name at least one resource, while the other may be empty. Without
    // enough tokens and without another price, the token price is returned all the same.
    const auto token = cost(times == 1 ? lottery.szOnceCost1 : lottery.szTenCost1),
               money = cost(times == 1 ? lottery.szOnceCost2 : lottery.szTenCost2);
    const bool hasToken = f_GetMoneyNum(token.at(0).mResourceId) >= token[0].mResourceNum;
    return hasToken || money.empty() ? token[0] : money[0];
}

ShopLotteryPool::ShopLotteryPool() {
    f_HearList(SC_ShopLotteryInfo);
    DataPool::m_ReddotMessagePool->f_Follow(this, &ShopLotteryPool::CheckRedDot);
}

void ShopLotteryPool::f_GetLotteryShopInfo(SocketCallbackDT callbacks) {
    // With the list at hand nothing is sent, but the caller still hears of success.
    if (!f_Count()) return f_Request(CS_ShopLotteryInfo, {}, std::move(callbacks));
    callbacks.m_zqCallbackSuc();
}

void ShopLotteryPool::f_Buy(int iId, int times, SocketCallbackDT callbacks) {
    lotteryId = iId;
    // Earlier awards must go before the request, or they would mix with those of this draw.
    DataPool::m_AwardPool->f_Forget(eAward_Lottery);
    f_Request(CS_ShopLotteryBuy,
              CreateSocketBuf(static_cast<std::uint8_t>(iId), static_cast<std::uint8_t>(times)),
              std::move(callbacks));
}

void ShopLotteryPool::CheckRedDot() {
    constexpr std::array kReddots{std::pair{1, EM_ReddotMsgType::NorAdmiralFree},
                                  std::pair{2, EM_ReddotMsgType::GenAdmiralFree}};
    for (const auto& [id, reddot] : kReddots) {
        const auto* lottery = f_GetForId(id);
        DataPool::m_ReddotMessagePool->f_MsgSet(
            reddot, lottery && lottery->m_ShopLotteryDT() && lottery->f_GetSecondsToFree() < 0);
    }
}

const PoolOf shopLotteryPool(DataPool::m_ShopLotteryPool);
