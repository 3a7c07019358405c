#pragma once
#include <string>

#include "core/ui/PageCall.h"

// What "PayMaskPage" tells the player.
struct PccaccyMaskParam {
    static constexpr std::string_view page = "PayMaskPage";
    std::string showTip;
    float showTime = 0;  // seconds until it closes by itself; 0: never
};
