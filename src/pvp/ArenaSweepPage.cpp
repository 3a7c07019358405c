/*
 * Turns the awards of a finished sweep into one result per fight for the SweepResults panel, and
 * keeps the close button away until the panel calls end().
 */
#include "battle/SweepResults.h"
#include "core/data/AwardTexts.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "core/util/FormulaTools.h"
#include "pvp/ArenaPool.h"
#include "pvp/PageNames.h"

namespace {
// What several fights on the ladder have brought, one after the other.
class ArenaSweepPage : public UIFramwork {
    void f_CustomAwake() override {
        f_AddPanel<SweepResults>(
            "Fights", [this]() -> auto& { return fights_; }, f_Later<>(&ArenaSweepPage::end));
    }
    void f_RegEvent() override {
        auto& level = RuntimeValues::m_sLvInfo;  // he may rise in between
        fights_.clear();
        for (const auto& award : DataPool::m_ArenaPool->m_SweepRet().RewardList) {
            const auto gains = f_GetArenaAwardByResult(true);
            const int exp = gains[1].mResourceNum, more = FormulaTools::f_Exp2AddExp(exp);
            fights_.push_back({{award, gains[2]}, exp, more, gains[0].mResourceNum});
            // Goes through the reference into RuntimeValues once the row is made, so the next
            // fight is counted on top: 100 exp and 20 more add 120.
            level.f_AddExp(exp + more);
        }
        // With no fights to show the button is there at once, so the page can be left.
        f_SetActive("BtnClose", fights_.empty());
    }
    void end() { f_SetActive("BtnClose", true); }

    std::vector<SweepResult> fights_;
};

const PageOf<ArenaSweepPage> page(UIPageName::ArenaSweepPage);
}  // namespace
