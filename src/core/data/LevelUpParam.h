#pragma once
#include "core/ui/PageCall.h"

// What "LevelUpPage" tells the player: the hero has a new level, and what that changed.
struct LevelUpParam {
    static constexpr std::string_view page = "LevelUpPage";
    int mOldLevel;
    int mNewLevel;
    int mOldEnergy;
    int mOldVigor;
};
