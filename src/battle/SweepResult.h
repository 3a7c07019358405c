#pragma once
#include "core/data/ResourceCommonDT.h"

// What a fight that nobody watched has brought.
struct SweepResult {
    AwardList mAwards;
    i32 mExp, mAddExp;  // the latter from the guild
    i32 mMoney;
    std::string mNote = {};  // how it ended, where that wasn't certain
};
