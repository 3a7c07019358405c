/*
 * Joins a table of goods, the player's purchases and a daily query into one shop. Rows become
 * ShopGoods through f_GetShopGoods(), found by the type of the row, which is thus what a new table
 * has to bring along.
 */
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

    int f_GetLevel(const Row& row) const override { return f_GetOpenLevel(row); }
    // The limit is taken as for goods not bought yet.
    int f_GetLimit(const Row& row) const override { return f_GetShopGoods(row, 0).limit; }

    std::string f_GetWhyNot(const Offer<Row>& offer) const override {
        const auto goods = f_GetShopGoods(*offer.row, offer.times);
        const auto [isOpen, condition] = f_CheckOpen(goods.iOpenType, goods.iOpenValue);
        const auto whyNot = OfferPool<Row>::f_GetWhyNot(offer);
        // The reason of OfferPool goes first; the condition is named only if there is no other.
        return whyNot.empty() && !isOpen ? condition : whyNot;
    }

    std::vector<ShopGoods> f_GetGoods() const override {
        std::vector<ShopGoods> goods;
        // The base depends on Row, so the name is found only through this.
        for (const auto* offer : this->f_GetOpen())
            goods.push_back(f_GetShopGoods(*offer->row, offer->times, currency_));
        return goods;
    }

protected:
    // The currency is for tables that only name a price.
    template <class Rows>
    CurrencyShopPool(const Rows& rows, int iInfoCommand, int currency = 0)
        : OfferPool<Row>(rows), query_(iInfoCommand), currency_(currency) {}

private:
    DailyQuery query_;
    int currency_;
};
