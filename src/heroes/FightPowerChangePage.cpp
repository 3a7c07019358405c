/*
 * Floats the change in strength by. From 1200 to 1500 it shows an upward arrow and 300; the arrow
 * alone carries the sign, since the number is absolute.
 */
#include "core/ui/UIFramwork.h"
#include "heroes/FightPowerChangeParam.h"
#include "ui/News.h"

namespace {
class FightPowerChangePage : public PageWith<FightPowerChangeParam> {
    void f_RegEvent() override {
        const auto& [now, before] = f_Param();
        const auto difference =
            (now > before ? "[good]▲ " : "[bad]▼ ") + dotted(std::abs(now - before)) + "[-]";
        f_Float(*this, "Change", [=](UIPart& line) { line.f_SetText("Difference", difference); });
    }
};

const PageOf<FightPowerChangePage> page(FightPowerChangeParam::page, UIPlace::Game, "FightPowerChangePage");
}  // namespace
