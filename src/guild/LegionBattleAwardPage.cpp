/*
 * Lists the awards of the guild battle, one cell for each entry of LEGION_BATTLE_AWARD_STAR, with
 * its name and its goods.
 */
#include "core/data/AwardTexts.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "guild/LegionConst.h"
#include "guild/PageNames.h"

namespace {
// What a fight and the whole battle bring.
class LegionBattleAwardPage : public UIFramwork {
    void f_RegEvent() override { f_GetObject("BattleAwardParent")->scrollTo(0); }
    void f_Show() override {
        f_Fill("BattleAwardParent", LegionConst::LEGION_BATTLE_AWARD_STAR, &LegionBattleAwardPage::showAward);
    }
    void showAward(UIPart& cell, int award, int place) {
        constexpr int kNames = 517;
        // The names stand in a row in the text table: place 0 takes 517, place 2 takes 519. The
        // awards must keep that order.
        cell.f_SetText("Index", tr(kNames + place));
        cell.f_SetResources("Grid", f_GetAwardPoolDTByAwardId(award));
    }
};

const PageOf<LegionBattleAwardPage> page(UIPageName::LegionBattleAwardPage);
}  // namespace
