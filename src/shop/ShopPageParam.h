#pragma once
#include "core/data/OfferPool.h"
#include "core/ui/UIPageName.h"

struct ShopResourceDT;

// What "ShopPage" shows: a tab, or one of the goods, which it offers at once.
struct ShopPageParam {
    static constexpr auto page = UIPageName::ShopPage;
    static constexpr int PropsContent = 3;  // the tab of the goods

    int emPageIndex = PropsContent;
    const Offer<ShopResourceDT>* shopResourcePoolDT = nullptr;
};
