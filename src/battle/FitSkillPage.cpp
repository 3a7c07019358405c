#include "battle/FitSkillParam.h"
#include "core/ui/UIFramwork.h"
#include "engine/MainLoop.h"
#include "engine/Movement.h"
#include "look/Model.h"

namespace {
constexpr double kBetween = .1;  // seconds from hero to hero

// The moment of a joint skill.
class FitSkillPage : public PageWith<FitSkillParam> {
    void f_CustomAwake() override {
        _NeedCloseSound = false;
        f_RegClickEvent("Panel", &FitSkillPage::f_Close);
    }

    void f_Show() override {
        f_Set("", "foe", f_Param().isFoe);
        f_SetText("Name", f_Param().name);
        f_Fill("Heroes", f_Param().heroes, &FitSkillPage::showHero);
        const Pace strike{.seconds = .16,
                          .curve = Curve::EaseIn,
                          .delay = kBetween * std::ssize(f_Param().heroes),
                          .gameTime = true};
        const auto name = f_GetObject("Name");
        Movement::scale(*name, 2.6, 1, strike);
        Movement::alpha(*name, 0, 1, strike);
    }

    // One after the other. Each is a new one: whoever stood there last would show until he is drawn.
    void showHero(UIPart& cell, const RoleLook& hero, int index) {
        const auto place = cell.f_GetObject("Place");
        for (const auto& last : place->children()) last->destroyNow();
        MainLoop::instance().once("a hero of a joint skill", .02 + index * kBetween,
                                  f_Later(&FitSkillPage::enter, place, hero));
    }
    void enter(const Ref<SceneObject>& place, const RoleLook& look) {
        if (!place) return;  // the next skill has fewer heroes
        const auto hero = SceneObject::create("GamePrefab/Role", place);
        hero->set("flip", f_Param().isFoe);
        UIPart(*hero, *this).f_SetRole("", look)->play("Charge");
        Movement::position(*hero, {f_Param().isFoe ? 160. : -160., 60}, {0, 0},
                           {.seconds = .16, .curve = Curve::Overshoot, .gameTime = true});
    }
};
const PageOf<FitSkillPage> page(FitSkillParam::page, UIPlace::Battle);
}  // namespace
