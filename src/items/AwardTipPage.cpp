#include "items/AwardTipPage.h"

#include "core/data/AwardTexts.h"
#include "engine/MainLoop.h"
#include "engine/Movement.h"
#include "items/AwardTipPageParam.h"

void AwardTipPage::UI_OPEN(const Value& oData) {
    constexpr double ShowTimespan = 0.5;
    const auto& param = f_Param<AwardTipPageParam>(oData);
    if (!f_IsOpen()) UIFramwork::UI_OPEN(oData);  // or those that wait would be forgotten
    const auto awards = f_GetAwardPoolDTByAwardId(param.m_iAwardId);
    if (awards.empty()) return;
    const double now = MainLoop::instance().realTime();
    const double delay = std::max(0.0, next_ - now);
    next_ = now + delay + ShowTimespan;
    f_After(static_cast<float>(delay), &AwardTipPage::show, param.m_szTitle, awards);
}

void AwardTipPage::show(const std::string& title, const AwardList& awards) {
    constexpr double kReadingTime = 1.6;
    const auto tip = f_GetObject("AwardTipItem")->clone(f_GetObject("ItemParent"));
    UIPart part(*tip, *this);
    part.f_SetText("Title", title);
    part.f_SetResources("Grid", awards);
    Movement::scale(*tip, 0.6, 1, {.seconds = 0.15, .curve = Curve::Overshoot});
    Movement::alpha(*tip, 1, 0, {.seconds = 0.35, .delay = kReadingTime}).onFinish(Callback<>(this, [tip] {
        tip->destroy();
    }));
}
