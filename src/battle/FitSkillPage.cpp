#include "battle/FitSkillPage.h"

#include "battle/FitSkillParam.h"
#include "engine/MainLoop.h"
#include "engine/Model.h"
#include "engine/Movement.h"

void FitSkillPage::UI_OPEN(const Value& oData) {
    const auto& param = f_Param<FitSkillParam>(oData);
    UIFramwork::UI_OPEN(oData);
    f_Set("", "foe", param.isFoe);
    f_SetText("Name", param.name);
    f_Fill("Heroes", param.heroes, &FitSkillPage::showHero);
    const double way = (param.isFoe ? 1 : -1) * 400;
    const auto band = f_GetObject("Band");
    const auto place = band->position();
    Movement::position(*band, {way, place.y}, {0, place.y},
                       {.seconds = .25, .curve = Curve::EaseOut, .gameTime = true});
}

// One after the other, for drawing them takes a moment.
void FitSkillPage::showHero(UIPart& cell, const RoleLook& hero, int index) {
    const auto widget = cell.f_GetObject("Hero");
    widget->setActive(false);
    MainLoop::instance().once("a hero of a joint skill", .05 + index * .1,
                              f_Later(&FitSkillPage::enter, widget, hero));
}

void FitSkillPage::enter(const Ref<SceneObject>& widget, const RoleLook& hero) {
    UIPart(*widget, *this).f_SetRole("", hero)->play("Victory", true);
    const auto place = widget->position();
    Movement::position(*widget, {place.x, place.y + 180}, place,
                       {.seconds = .2, .curve = Curve::Overshoot, .gameTime = true});
}

static const PageOf<FitSkillPage> page(UIPageName::FitSkillPage);
