#pragma once
#include "core/ui/PageCall.h"
#include "framework/net/SockBaseDT.h"

// How much energy and vigor have risen.
struct StaminaGain {
    i32 iEnergy, iVigor;
};

// What "LevelUpPage" tells the player: the hero has a new level, and what that changed.
struct LevelUpParam {
    static constexpr std::string_view page = "LevelUpPage";
    int mOldLevel;
    int mNewLevel;
    StaminaGain mGain;
};
