/*
 * Declares the pool of discounted festival goods together with its message numbers. It answers the
 * questions that its base class leaves open for a row, such as its time, level and limit, and adds
 * the query and the purchase.
 */
#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/Reddot.h"
#include "events/FestivalPool.h"
#include "tables/EventTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot NewYearSelling = "NewYearSelling";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_NewYearSellingInfo = 15000,
    CS_NewYearSellingBuy = 15001,
    SC_NewYearSellingInfo = 35000,
};

// Goods that are cheaper during the festival.
class NewYearSellingPool : public FestivalPool<NewYearSellingDT> {
public:
    NewYearSellingPool();

    DailyQuery f_NewYearSellingInfo{CS_NewYearSellingInfo};
    // Changes no count by itself: the times bought are taken from SC_NewYearSellingInfo.
    void f_NewYearSellingBuy(int goodId, int count, SocketCallbackDT callbacks);

    bool f_IsOpen(const NewYearSellingDT& goods) const override;
    int f_GetLevel(const NewYearSellingDT& goods) const override { return goods.iRankDownLimit; }
    // The total that may be bought, not what is left; the times already bought have to be taken
    // off.
    int f_GetLimit(const NewYearSellingDT& goods) const override { return goods.iBuyTime; }

private:
    bool f_IsEarned(const NewYearSellingDT& goods) const override;
};

namespace DataPool {
inline PoolRef<NewYearSellingPool> m_NewYearSellingPool;
}
