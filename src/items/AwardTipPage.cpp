#include "core/data/AwardTexts.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"
#include "engine/MainLoop.h"
#include "engine/Movement.h"
#include "items/AwardTipPageParam.h"

namespace {
// Awards that float by, each under its title. Those that come close together wait for each other.
class AwardTipPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override {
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

private:
    void show(const std::string& title, const AwardList& awards) {
        constexpr double kReadingTime = 1.6;
        const auto tip = f_GetObject("AwardTipItem")->clone(f_GetObject("ItemParent"));
        UIPart part(*tip, *this);
        part.f_SetText("Title", title);
        part.f_SetResources("Grid", awards);
        Movement::scale(*tip, 0.6, 1, {.seconds = 0.15, .curve = Curve::Overshoot});
        Movement::alpha(*tip, 1, 0, {.seconds = 0.35, .delay = kReadingTime})
            .onFinish(Callback<>(this, [tip] { tip->destroy(); }));
    }

    double next_ = 0;  // when there is room for another one, in real time
};

const PageOf<AwardTipPage> page(UIPageName::AwardTipPage);
}  // namespace
