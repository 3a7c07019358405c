#pragma once

// What "LevelUpPage" tells the player: the hero has a new level, and what that changed.
struct LevelUpParam {
    int mOldLevel;
    int mNewLevel;
    int mOldEnergy;
    int mNewEnergy;
    int mOldVigor;
    int mNewVigor;
};
