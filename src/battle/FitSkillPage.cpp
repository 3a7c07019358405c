#include "battle/FitSkillPage.h"

#include "battle/FitSkillParam.h"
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

void FitSkillPage::showHero(UIPart& cell, const RoleLook& hero) {
    cell.f_SetRole("Hero", hero)->play("Victory", true);
}
