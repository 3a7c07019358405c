#pragma once
#include "battle/GrowingList.h"
#include "battle/SweepResult.h"

// The fights that nobody watched, each a `FightEntry`.
class SweepResults : public GrowingList<SweepResult> {
public:
    using GrowingList::GrowingList;

private:
    void f_ShowEntry(UIPart& cell, const SweepResult& fight, int number) override;
};
