#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/OfferPool.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/UserData.h"
#include "shop/CurrencyShop.h"

// A currency shop made of a table.
template <class Row>
class CurrencyShopPool : public OfferPool<Row>, public CurrencyShop {
public:
    void f_ShopInit(SocketCallbackDT callbacks = {}) override { query_(std::move(callbacks)); }

    bool f_IsOpen(const Row& row) const override {
        const int level = DataPool::m_UserData->f_GetProperty(eUserAttr_Level);
        if constexpr (requires { row.iShowLv; })
            return row.iShowLv <= level;
        else if constexpr (requires { row.iStoreTabNo; })
            return row.iStoreOpenLevel <= level;
        else
            return row.iOpenValue <= level;
    }
    int f_GetLimit(const Row& row) const override {
        int limit = 0;
        if constexpr (requires { row.iCanBuyTimes; }) limit = row.iCanBuyTimes;
        if constexpr (requires { row.iBuyTimesLimit; }) limit = row.iBuyTimesLimit;
        return limit ? limit : this->kNoLimit;
    }

    std::vector<ShopGoods> f_GetGoods() const override {
        std::vector<ShopGoods> goods;
        for (const auto* offer : this->f_GetOpen()) goods.push_back(describe(*offer));
        return goods;
    }

protected:
    // The currency is for tables that only name a price.
    template <class Rows>
    CurrencyShopPool(const Rows& rows, int iInfoCommand, int currency = 0)
        : OfferPool<Row>(rows), query_(iInfoCommand), currency_(currency) {}

private:
    ShopGoods describe(const Offer<Row>& offer) const {
        const Row& row = *offer.row;
        ShopGoods goods{offer.iId, row.goods, {}, offer.times, f_GetLimit(row)};
        if constexpr (requires { row.aToken; })
            goods.aPrice = row.aToken;
        else
            goods.aPrice[0] = {static_cast<int>(EM_ResourceType::Money), currency_, row.iNeedScore};
        if constexpr (requires { row.iStoreTabNo; }) {
            goods.iStoreTabNo = row.iStoreTabNo;
            goods.iDiscount = row.iDiscount;
            goods.iRefreshType = row.iRefreshType;
            goods.iOpenType = row.iOpenType;
            goods.iOpenValue = row.iOpenValue;
        }
        return goods;
    }

    DailyQuery query_;
    int currency_;
};
