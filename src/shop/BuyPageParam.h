#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// Something that the player can buy several of at once.
struct BuyOffer {
    ResourceCommonDT resource;  // that one purchase brings
    int moneyType;
    std::vector<int> price;  // of the first, the second ... All beyond the last cost as much as that
    std::optional<ResourceCommonDT> besides = {};  // what each costs, too
    int canBuyTimes = 0;                           // 0: as often as he likes; -1: not any more
    std::string buyHint = {};
};

// What "BuyPage" offers. The page asks for it whenever it may have changed.
struct BuyPageParam {
    static constexpr std::string_view page = "BuyPage";
    std::function<BuyOffer()> offer;
    Callback<int> onConfirmBuyCallback = {};
    int iId = 0;

    // For a BuyGoodOnekeyParam, whose page buys them by itself.
    static BuyPageParam f_From(const Value& given);
};
