#include "battle/SweepResults.h"

#include "core/ui/UITexts.h"

void SweepResults::f_ShowEntry(UIPart& cell, const SweepResult& fight, int number) {
    cell.f_SetText("Number", fmt::format("Trận {}", number + 1));
    cell.f_SetText("Note", fight.mNote);
    cell.f_SetText("Exp", fight.mExp + fight.mAddExp);
    cell.f_SetText("Money", f_CountToChineseStr(fight.mMoney));
    cell.f_SetResources("Awards", fight.mAwards);
}
