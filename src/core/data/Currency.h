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

constexpr EM_ResourceType f_GetCurrencyType(int id) {
    constexpr int kFirstGoods = 100;
    return id < kFirstGoods ? EM_ResourceType::Money : EM_ResourceType::Good;
}
