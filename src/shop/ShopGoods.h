#pragma once
#include <array>

#include "core/data/ResourceCommonDT.h"
#include "tables/ResourceTriple.h"

class UIPart;

// Something on sale in any of the shops.
struct ShopGoods {
    static constexpr int kNoLimit = 999'999;

    int iId;
    ResourceTriple goods;
    std::array<ResourceTriple, 2> aPrice;
    int times = 0;         // how often the player has bought it,
    int limit = kNoLimit;  // and how often he can: see OfferPool
    int iStoreTabNo = 1;   // the shelf
    int iReduction = 0;    // how much cheaper it is, in per cent
    int iRefreshType = 0;  // when he can buy it again: 0 never, 1 every day, 2 every week
    int iOpenType = 1;     // who can buy it: see f_CheckOpen
    int iOpenValue = 0;
    std::array<int, 2> aOldPrice{};  // what was paid before; 0: the same

    AwardList f_GetPrice() const;
    // For the tables that say what is left of an old price, in per cent; 0: all.
    ShopGoods& f_Reduce(int iDiscount);
};

// What a shop's table says about it. The currency is for tables that only name a price.
template <class Row>
ShopGoods f_GetShopGoods(const Row& row, int times, int currency = 0) {
    const auto money = [](int kind, int number) {
        return ResourceTriple{static_cast<int>(EM_ResourceType::Money), kind, number};
    };
    ShopGoods goods{row.iId, row.goods, {}, times};
    if constexpr (requires { row.aToken; }) goods.aPrice = row.aToken;
    if constexpr (requires { row.iNeedScore; }) {
        goods.aPrice[0] = money(currency, row.iNeedScore);
        goods.iRefreshType = 1;
    }
    if constexpr (requires { row.iConsumeType; }) goods.aPrice[0] = money(row.iConsumeType, row.iConsumeNum);
    int limit = 0;
    if constexpr (requires { row.iCanBuyTimes; }) limit = row.iCanBuyTimes;
    if constexpr (requires { row.iBuyTimesLimit; }) limit = row.iBuyTimesLimit;
    if constexpr (requires { row.iBuyMax; }) limit = row.iBuyMax;
    if (limit) goods.limit = limit;
    if constexpr (requires { row.iStoreTabNo; }) {
        goods.iStoreTabNo = row.iStoreTabNo;
        goods.iRefreshType = row.iRefreshType;
        goods.iOpenType = row.iOpenType;
        goods.iOpenValue = row.iOpenValue;
        goods.f_Reduce(row.iDiscount);
    }
    return goods;
}

// From which level on the player finds it there.
template <class Row>
int f_GetOpenLevel(const Row& row) {
    if constexpr (requires { row.iShowLv; })
        return row.iShowLv;
    else if constexpr (requires { row.iStoreTabNo; })
        return row.iStoreOpenLevel;
    else
        return row.iOpenValue;
}

// Fills a `GoodsCard`, but for what its "BtnBuy" does.
void f_ShowGoods(UIPart& card, const ShopGoods& goods);
