#include "core/ui/UIFramwork.h"
#include "engine/Movement.h"
#include "heroes/FightPowerChangeParam.h"

namespace {
constexpr float kSeconds = 1.5F;

class FightPowerChangePage : public PageWith<FightPowerChangeParam> {
    void f_CustomAwake() override { _NeedCloseSound = false; }
    void f_RegEvent() override {
        const auto& [now, before] = f_Param();
        const bool isStronger = now > before;
        f_SetText("Difference", fmt::format("[{}]{} {}[-]", isStronger ? "good" : "bad",
                                            isStronger ? "▲" : "▼", dotted(std::abs(now - before))));
        const Callback<double> count(
            this, [this](double power) { f_SetText("Power", "⚔ " + dotted(std::lround(power))); });
        const auto change = f_GetObject("Change");
        Movement::number(*change, before, now, count, {.seconds = 0.6, .curve = Curve::EaseOut});
        Movement::scale(*change, 0.6, 1, {.seconds = 0.2, .curve = Curve::Overshoot});
        Movement::alpha(*change, 1, 0, {.seconds = 0.3, .delay = kSeconds - 0.3});
        f_After(kSeconds, &FightPowerChangePage::f_Close);
    }
};

const PageOf<FightPowerChangePage> page(UIPageName::FightPowerChangePage);
}  // namespace
