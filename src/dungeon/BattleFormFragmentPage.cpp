/*
 * Shows the pieces handed over as the page's parameter, next to the total that the player holds
 * when it is shown. The button closes this page and goes on to the formation.
 */
#include "core/ui/UIHoldings.h"
#include "dungeon/DungeonParams.h"
#include "heroes/PageNames.h"
#include "toolkit/GotoPage.h"

namespace {
// Says that there are new pieces for the formation, and leads to it.
class BattleFormFragmentPage : public PageWith<BattleFormFragmentParam> {
    void f_CustomAwake() override { f_RegClickEvent("BtnGo", &BattleFormFragmentPage::go); }
    void f_Show() override {
        const auto& fragments = f_Param().fragments;
        f_SetResource("Icon", fragments);
        f_SetText("Words", fmt::format("Nhận {} Tàn Quyển Bát Trận, hiện có {}.", fragments.mResourceNum,
                                       f_GetGoodNum(fragments.mResourceType, fragments.mResourceId)));
        // Hidden while the formation page isn't open, so that go() isn't offered then.
        f_SetActive("BtnGo", f_IsOpenPage(UIPageName::BattleFormPage));
    }
    void go() {
        f_Close();
        f_GotoPage(*this, UIPageName::BattleFormPage);
    }
};

const PageOf<BattleFormFragmentPage> page(BattleFormFragmentParam::page, UIPlace::AboveAll);
}  // namespace
