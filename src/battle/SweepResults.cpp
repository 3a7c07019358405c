#include "battle/SweepResults.h"

void SweepResults::f_RegEvent() {
    constexpr float kBetween = 0.4F;
    shown_ = 0;
    f_Every(kBetween, &SweepResults::showNext);
}

void SweepResults::f_Show() {
    const auto& fights = source_();
    shown_ = std::min(shown_, std::ssize(fights));
    f_Fill("", std::vector(fights.begin(), fights.begin() + shown_), &SweepResults::showFight);
}

void SweepResults::showNext() {
    if (f_AreShown()) return;
    ++shown_;
    f_Show();
    f_GetObject("")->scrollTo(static_cast<int>(shown_) - 1);
    if (f_AreShown()) allShown_();
}

void SweepResults::showFight(UIPart& cell, const SweepResult& fight, int number) {
    cell.f_SetText("Number", fmt::format("Trận {}", number + 1));
    cell.f_SetText("Note", fight.mNote);
    cell.f_SetText("Exp", fight.mExp + fight.mAddExp);
    cell.f_SetText("Money", fight.mMoney);
    cell.f_SetResources("Awards", fight.mAwards);
}
