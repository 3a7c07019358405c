#pragma once
#include "core/data/BaseDataPool.h"
#include "core/data/Reddot.h"
#include "core/data/ResourceCommonDT.h"
#include "tables/ShopTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot NorAdmiralFree = "NorAdmiralFree";
inline constexpr Reddot GenAdmiralFree = "GenAdmiralFree";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_ShopLotteryInfo = 10300,
    CS_ShopLotteryBuy = 10301,
    SC_ShopLotteryInfo = 30300,
};

// A way to recruit heroes: 1 the ordinary one, 2 the one for generals.
struct ShopLotteryPoolDT {
    u8 iId;
    i32 totalTimes;    // draws so far
    i32 lastFreeTime;  // the last draw for nothing

    RowRef<ShopLotteryDT> m_ShopLotteryDT() const { return tables::m_ShopLotterySC.f_GetSC(iId); }
    int f_GetSecondsToFree() const;        // below 0 when a single draw costs nothing
    std::string f_GetDrawsToRare() const;  // as the player reads it
};
static_assert(sizeof(ShopLotteryPoolDT) == 9);

// What one draw costs, or ten: tokens while the player has enough, or else KNB where they are taken.
ResourceCommonDT f_GetLotteryCost(const ShopLotteryDT& lottery, int times);

// Recruiting, where heroes are drawn by lot.
class ShopLotteryPool : public BaseDataPool<ShopLotteryPoolDT> {
public:
    ShopLotteryPool();

    int lotteryId = 0;  // of the last draw

    // Asks for them once.
    void f_GetLotteryShopInfo(SocketCallbackDT callbacks = {});
    // Draws once or ten times. What that brings is then among the awards of eAward_Lottery.
    void f_Buy(int iId, int times, SocketCallbackDT callbacks);

private:
    // Whether a draw is free by now.
    void CheckRedDot();
};

namespace DataPool {
inline PoolRef<ShopLotteryPool> m_ShopLotteryPool;
}
