#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "engine/Effect.h"
#include "engine/Movement.h"

namespace {
// Shows the player what he has just got.
class GainAwardShowPage : public UIFramwork {
public:
    // with an AwardList
    void UI_OPEN(const Value& oData) override {
        auto awards = f_Param<AwardList>(oData);
        UIFramwork::UI_OPEN(oData);
        const auto score = f_FindAward(awards, EM_ResourceType::Money, eUserAttr_TaskScore);
        if (score != awards.end()) awards.erase(score);  // the page of the daily tasks shows it
        f_SetResources("CommonItemGrid", awards);
        const auto title = f_GetObject("TexTitle");
        Movement::scale(*title, 0.3, 1, {.seconds = 0.5, .curve = Curve::Overshoot});
        Effect::create("zhandoushengli_star_01", title, {}, 1.5, 1);
    }

private:
    void f_CustomAwake() override {
        // TODO(dungeon): tell the guidance that an award was taken.
        f_RegClickEvent(
            {{"MaskClose", &GainAwardShowPage::f_Close}, {"BtnClose", &GainAwardShowPage::f_Close}});
    }
};

const PageOf<GainAwardShowPage> page(UIPageName::GainAwardShowPage);
}  // namespace
