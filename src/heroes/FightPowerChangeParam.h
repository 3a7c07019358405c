#pragma once
#include "core/ui/PageCall.h"

// How strong the lineup is now, and was before. The player sees the difference float by.
struct FightPowerChangeParam {
    static constexpr std::string_view page = "FightPowerChallengePage";
    int now;
    int before;
};
