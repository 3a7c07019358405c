#pragma once
#include "battle/SweepResult.h"
#include "core/ui/SubPanelBase.h"

// A list of fights that nobody watched, each a `FightEntry`. They appear one after the other, as far as they
// are told by then.
class SweepResults : public SubPanelBase {
public:
    using Source = std::function<const std::vector<SweepResult>&()>;
    // `shown` is called whenever the last one can be seen.
    SweepResults(UIView& parent, Source source, Callback<> shown = nullptr)
        : SubPanelBase(parent), source_(std::move(source)), allShown_(std::move(shown)) {}

    bool f_AreShown() const { return shown_ == std::ssize(source_()); }

private:
    void f_RegEvent() override;
    void f_Show() override;
    void showNext();
    void showFight(UIPart& cell, const SweepResult& fight, int number);

    Source source_;
    Callback<> allShown_;
    std::ptrdiff_t shown_ = 0;
};
