#pragma once
#include "core/data/AwardState.h"
#include "core/data/ResourceCommonDT.h"

class UIPart;

// What an `AwardEntry` shows. The cell's "BtnGet" takes the award, and its "BtnGo" leads to where it is
// earned.
struct AwardEntry {
    std::string name;
    AwardList awards;
    EM_AwardGetState state{};
    int current = 0, target = 0;  // how far the player is; without a target there is nothing to count
    bool isReachable = false;     // whether there is a way to where it is earned
};
void f_ShowAwardEntry(UIPart& cell, const AwardEntry& entry);
