#include "battle/FitSkillParam.h"
#include "core/ui/UIFramwork.h"
#include "engine/MainLoop.h"
#include "engine/Model.h"
#include "engine/Movement.h"

namespace {
// The moment of a joint skill.
class FitSkillPage : public PageWith<FitSkillParam> {
    void f_CustomAwake() override { _NeedCloseSound = false; }

    void f_Show() override {
        f_Set("", "foe", f_Param().isFoe);
        f_SetText("Name", f_Param().name);
        f_Fill("Heroes", f_Param().heroes, &FitSkillPage::showHero);
        const auto band = f_GetObject("Band");
        const double y = band->position().y, from = f_Param().isFoe ? 400 : -400;
        Movement::position(*band, {from, y}, {0, y},
                           {.seconds = .25, .curve = Curve::EaseOut, .gameTime = true});
    }

    // One after the other, for drawing them takes a moment.
    void showHero(UIPart& cell, const RoleLook& hero, int index) {
        const auto widget = cell.f_GetObject("Hero");
        widget->setActive(false);
        MainLoop::instance().once("a hero of a joint skill", .05 + index * .1,
                                  f_Later(&FitSkillPage::enter, widget, hero));
    }
    void enter(const Ref<SceneObject>& widget, const RoleLook& hero) {
        UIPart(*widget, *this).f_SetRole("", hero)->play("Victory", true);
        const auto place = widget->position();
        Movement::position(*widget, {place.x, place.y + 180}, place,
                           {.seconds = .2, .curve = Curve::Overshoot, .gameTime = true});
    }
};
const PageOf<FitSkillPage> page(UIPageName::FitSkillPage);
}  // namespace
