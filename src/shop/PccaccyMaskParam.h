#pragma once
#include <string>

// What "PayMaskPage" tells the player.
struct PccaccyMaskParam {
    std::string showTip;
    float showTime = 0;  // seconds until it closes by itself; 0: never
};
