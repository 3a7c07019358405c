#pragma once
#include <string_view>

#include "core/data/ResourceCommonDT.h"

// What the player pays with: one of his numbers, or some goods.
struct Currency {
    int id;                   // an EM_UserAttrType, or of the goods
    std::string_view sprite;  // beside an amount
    // As a thing that he is given. Goods have a table for this.
    std::string_view name = {};
    int icon = 0;
    int important = 0;
    std::string_view desc = name;
};
const Currency* f_GetCurrency(int id);  // null when it is none

// One that stands beside the feature it belongs to, so that nobody else has to know it:
//
//     inline constexpr auto eUserAttr_ChaosScore = static_cast<EM_UserAttrType>(20);
//     inline const OwnCurrency chaosScore{{eUserAttr_ChaosScore, "Icon_ChaosPoint", "Điểm Thí Luyện", 18,
//     6}};
struct OwnCurrency {
    explicit OwnCurrency(const Currency& currency);
};

constexpr EM_ResourceType f_GetCurrencyType(int id) {
    constexpr int kFirstGoods = 100;
    return id < kFirstGoods ? EM_ResourceType::Money : EM_ResourceType::Good;
}
