#pragma once
#include "core/ui/PageCall.h"

// What "BuyGoodOnekeyPage" offers.
struct BuyGoodOnekeyParam {
    static constexpr std::string_view page = "BuyGoodOnekeyPage";
    int offer;  // ShopResourceDT
};
