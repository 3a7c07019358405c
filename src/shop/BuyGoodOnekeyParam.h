#pragma once
#include "core/ui/PageCall.h"

// What "BuyGoodOnekeyPage" offers.
struct BuyGoodOnekeyParam {
    static constexpr auto page = UIPageName::BuyGoodOnekeyPage;
    int offer;  // ShopResourceDT
};
