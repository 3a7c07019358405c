#include "core/ui/UIFramwork.h"
#include "engine/Movement.h"
#include "heroes/FightPowerChangeParam.h"
#include "ui/News.h"

namespace {
class FightPowerChangePage : public PageWith<FightPowerChangeParam> {
    void f_RegEvent() override {
        f_Float(*this, "Change", [this](UIPart& line) { count(line); });
    }
    void count(UIPart& line) {
        const auto& [now, before] = f_Param();
        const bool isStronger = now > before;
        line.f_SetText("Difference", fmt::format("[{}]{} {}[-]", isStronger ? "good" : "bad",
                                                 isStronger ? "▲" : "▼", dotted(std::abs(now - before))));
        const auto label = line.f_GetObject("Power");
        const Callback<double> show(
            label.get(), [label](double power) { label->setText("⚔ " + dotted(std::lround(power))); });
        Movement::number(*label, before, now, show, {.seconds = 0.6, .curve = Curve::EaseOut});
    }
};

const PageOf<FightPowerChangePage> page(FightPowerChangeParam::page, UIPlace::Game, "FightPowerChangePage");
}  // namespace
