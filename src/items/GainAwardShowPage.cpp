#include "items/GainAwardShowPage.h"

#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "engine/Effect.h"
#include "engine/Movement.h"

void GainAwardShowPage::f_CustomAwake() {
    // TODO(dungeon): tell the guidance that an award was taken.
    f_RegClickEvent({{"MaskClose", &GainAwardShowPage::f_Close}, {"BtnClose", &GainAwardShowPage::f_Close}});
}

void GainAwardShowPage::UI_OPEN(const Value& oData) {
    auto awards = f_Param<AwardList>(oData);
    UIFramwork::UI_OPEN(oData);
    const auto score = f_FindAward(awards, EM_ResourceType::Money, eUserAttr_TaskScore);
    if (score != awards.end()) awards.erase(score);  // the page of the daily tasks shows it
    f_SetResources("CommonItemGrid", awards);
    const auto title = f_GetObject("TexTitle");
    Movement::scale(*title, 0.3, 1, {.seconds = 0.5, .curve = Curve::Overshoot});
    Effect::create("zhandoushengli_star_01", title, {}, 1.5, 1);
}
