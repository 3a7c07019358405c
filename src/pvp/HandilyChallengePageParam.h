#pragma once
#include <functional>

#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What "HandilyChallengePage" asks: how many fights at once, and whether more may be spent on them than he
// has right now.
struct HandilyChallengePageParam {
    static constexpr std::string_view page = "HandilyChallengePage";
    int mCostType;  // a currency
    int mCostCountPerTime;
    std::string mCheckDesc;  // what else may be spent
    // How many of so many he can pay.
    std::function<int(int count, bool autoCost)> mCalcCanChallengeTimes;
    Callback<int, bool> mHandilyChallengeCallback;
};
