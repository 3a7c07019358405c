/*
 * Declares the pool of discounted goods, whose price and purchase limit come straight from the
 * table row.
 */
#pragma once
#include "core/data/OfferPool.h"
#include "tables/ShopTables.h"

enum : int {
    CS_SevenDayTaskHalfDiscountInfo = 13603,
    CS_SevenDayTaskHalfDiscount = 13604,
    SC_SevenDayTaskHalfDiscountInfo = 33603,
};

// Goods at a great discount, others on each day of the carnival.
class HalfDiscountPool : public OfferPool<HalfDiscountDT> {
public:
    HalfDiscountPool();

    void f_HalfInfo(SocketCallbackDT callbacks);
    void f_GetHalfInfo(const HalfDiscountDT& goods, SocketCallbackDT callbacks);  // buys them

    // The discount is the tenths still to be paid. Multiplying first keeps the precision: 95 at 5
    // costs 475 / 10 = 47, rounded down.
    static int f_GetPrice(const HalfDiscountDT& goods) { return goods.iCostNum * goods.iDiscount / 10; }
    int f_GetLimit(const HalfDiscountDT& goods) const override { return goods.iBuyNum; }

private:
    bool f_IsEarned(const HalfDiscountDT& goods) const override;
};
