#include "core/data/AwardTexts.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"
#include "engine/MainLoop.h"
#include "engine/Movement.h"
#include "items/AwardTipPageParam.h"

namespace {
// Awards that float by, each under its title. Those that come close together wait for each other.
class AwardTipPage : public PageWith<AwardTipPageParam> {
    void f_RegEvent() override {
        constexpr double ShowTimespan = 0.5;
        const auto awards = f_GetAwardPoolDTByAwardId(f_Param().m_iAwardId);
        if (awards.empty()) return;
        const double now = MainLoop::instance().realTime();
        const double delay = std::max(0.0, next_ - now);
        next_ = now + delay + ShowTimespan;
        // It waits for its turn also when the page opens again meanwhile.
        zqTimeEvent::GetInstance().f_RegEvent(
            static_cast<float>(delay), false, {},
            {this, [this, title = f_Param().m_szTitle, awards](const Value&) { show(title, awards); }});
    }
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
