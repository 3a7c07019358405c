#pragma once
#include <functional>
#include <vector>

#include "core/ui/SubPanelBase.h"

// A list whose entries appear one after the other, as far as they are told by then.
template <class Entry>
class GrowingList : public SubPanelBase {
public:
    using Source = std::function<const std::vector<Entry>&()>;
    // `shown` is called whenever the last one can be seen.
    GrowingList(UIView& parent, Source source, Callback<> shown = nullptr)
        : SubPanelBase(parent), source_(std::move(source)), allShown_(std::move(shown)) {}

    bool f_AreShown() const { return shown_ == std::ssize(source_()); }

private:
    virtual void f_ShowEntry(UIPart& cell, const Entry& entry, int number) = 0;

    void f_RegEvent() override {
        constexpr float kBetween = 0.4F;
        shown_ = 0;
        f_Every(kBetween, &GrowingList::showNext);
    }
    void f_Show() override {
        const auto& entries = source_();
        shown_ = std::min(shown_, std::ssize(entries));
        f_Fill("", std::vector(entries.begin(), entries.begin() + shown_), &GrowingList::f_ShowEntry);
    }
    void showNext() {
        if (f_AreShown()) return;
        ++shown_;
        f_Show();
        f_GetObject("")->scrollTo(static_cast<int>(shown_) - 1);
        if (f_AreShown()) allShown_();
    }

    Source source_;
    Callback<> allShown_;
    std::ptrdiff_t shown_ = 0;
};
