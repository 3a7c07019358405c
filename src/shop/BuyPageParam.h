#pragma once
#include <string>
#include <vector>

#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What "BuyPage" offers. The player chooses how often he buys it.
struct BuyPageParam {
    static constexpr auto page = UIPageName::BuyPage;
    ResourceCommonDT resource;  // that one purchase brings
    int moneyType;
    std::vector<int> price;  // of the first, the second ... All beyond the last cost as much as that
    int canBuyTimes = 0;     // 0: as often as he likes; -1: not any more
    std::string buyHint = {};
    Callback<int> onConfirmBuyCallback = {};
    int iId = 0;

    // For a BuyGoodOnekeyParam, whose page buys them by itself.
    static BuyPageParam f_From(const Value& given);
};
