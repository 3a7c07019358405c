#include "ui/LabelTipPage.h"

#include "core/ui/CommonParams.h"
#include "engine/MainLoop.h"
#include "engine/Movement.h"

namespace {
constexpr double kIgnoreTime = 1;  // seconds in which the same text isn't shown again
constexpr double kReadingTime = 1.3;
}  // namespace

void LabelTipPage::UI_OPEN(const Value& oData) {
    const auto& content = f_Param<LabelTipParam>(oData).content;
    UIFramwork::UI_OPEN(oData);
    if (!f_IgnoreCheck(content)) f_ShowLabel(content);
}

bool LabelTipPage::f_IgnoreCheck(const std::string& content) const {
    return std::ranges::any_of(mLabelList, [&](const Tip& tip) {
        return tip.label->active() && tip.label->text() == content &&
               MainLoop::instance().realTime() - tip.mShowTime <= kIgnoreTime;
    });
}

// The newest stands below the others, and pushes them up.
void LabelTipPage::f_ShowLabel(const std::string& content) {
    auto tip = std::ranges::find_if(mLabelList, [](const Tip& idle) { return !idle.label->active(); });
    if (tip == mLabelList.end())
        tip = mLabelList.insert(tip, {f_GetObject("LabelTipItem")->clone(f_GetObject("ItemParent")), 0});
    tip->mShowTime = MainLoop::instance().realTime();
    const auto label = tip->label;
    label->setText(content);
    label->raise();
    label->setActive(true);
    Movement::scale(*label, 0.6, 1, {.seconds = 0.15, .curve = Curve::Overshoot});
    Movement::alpha(*label, 1, 0, {.seconds = 0.35, .delay = kReadingTime})
        .onFinish(Callback<>(this, [label] { label->setActive(false); }));
}

static const PageOf<LabelTipPage> page(UIPageName::LabelTipPage);
