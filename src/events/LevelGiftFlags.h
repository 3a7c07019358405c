#pragma once
#include <map>

// Which level gifts, by their LevelGiftDT, have yet to pop up. Each player has his own.
std::map<int, bool> f_GetLevelGiftFlags();
// A gift pops up when it was on offer the first time that it was looked at, and hasn't been shown since.
void CreatLocalDataLevelGift(int id, bool check);
