#pragma once
#include "core/data/OfferPool.h"
#include "core/ui/PageCall.h"

struct ShopResourceDT;

enum EM_ShopPageIndex { eShop_Recruit = 1, eShop_RecruitGen, eShop_Props, eShop_Packs, eShop_CardShow };

// What "ShopPage" shows: a tab, or one of the goods, which it offers at once.
struct ShopPageParam {
    static constexpr std::string_view page = "ShopPage";

    EM_ShopPageIndex emPageIndex = eShop_Props;
    const Offer<ShopResourceDT>* shopResourcePoolDT = nullptr;

    static ShopPageParam f_From(const Value& given) {
        const int tab = given.valueOr<int>(eShop_Recruit);  // tables may name any
        return {static_cast<EM_ShopPageIndex>(std::clamp<int>(tab, eShop_Recruit, eShop_CardShow))};
    }
};
