#pragma once
#include "core/data/ResourceCommonDT.h"

// What a fight that nobody watched has brought.
struct SweepResult {
    AwardList mAwards;
    int mExp, mAddExp;  // the latter from the guild
    int mMoney;
    std::string mNote = {};  // how it ended, where that wasn't certain
};
