#pragma once
#include <functional>

#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What "SellPage" offers to buy from the player, and for how much.
struct SellParam {
    static constexpr std::string_view page = "SellPage";
    ResourceCommonDT resource;
    std::function<int()> most;  // that he can sell
    int moneyType;              // the currency that he gets, and
    int SellNum;                // how much of it for each
    Callback<int> onConfirmBuyCallback;
};
