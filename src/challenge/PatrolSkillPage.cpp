/*
 * Lists the player's own lands with their skill, level and hours of patrol, and lets him raise a
 * skill for sycee. All of it is read from PatrolPool, so the page needs the own lands to be there
 * and closes without them. nextOf decides both what a cell offers and what raise() charges, which
 * keeps the two in step; the drawing is renewed on the pool's message and after a successful
 * raise.
 */
#include "challenge/PageNames.h"
#include "challenge/PatrolPool.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kTotal = 901, kTooFewHours = 904, kNoSycee = 905, kRaised = 906, kNotRaised = 907, kLevel = 909,
              kHours = 910, kNotConquered = 911, kNotOpen = 912, kNeedsHours = 913;

// The skill of each land, which grows with the patrols there.
class PatrolSkillPage : public UIFramwork {
    void f_CustomAwake() override {
        constexpr int kHelp = 21;
        f_RegClickEvent({{"BtnHelp", CommonHelpParam{kHelp}}});
        f_ShowOn(UIMessageDef::UI_PATROLEVENT_UPDATE);
    }
    // A land that can be attacked isn't held yet, so it counts as locked here as well.
    static bool isLocked(const PatrolLandNode& land) {
        return land.m_State == PatrolLandState::Lock || land.m_State == PatrolLandState::CanAttack;
    }
    // Null at the highest level.
    static RowRef<PatrolLandSkillDT> nextOf(const PatrolLandNode& land) {
        const auto next = f_GetLandSkillTemplate(land.landId, land.lv + 1);
        // Covers a lookup that gives a row no higher than the present one: for a land at level 5,
        // a row with iLv 5 yields null.
        return next && next->iLv > land.lv ? next : nullptr;
    }

    void f_Show() override {
        const auto* own = pool_.m_SelfPatrolDt();
        if (!own) return f_Close();
        f_Fill("SkillGrid", own->m_PatrolLands, &PatrolSkillPage::showSkill);
        int hours = 0;
        for (const auto& land : own->m_PatrolLands) hours += land.totalHours;
        f_SetText("TotalTime", tr(kTotal, hours));
    }
    void showSkill(UIPart& cell, const PatrolLandNode& land) {
        const bool locked = isLocked(land);
        const auto skill = f_GetLandSkillTemplate(land.landId, land.lv);
        const auto next = nextOf(land);
        cell.f_Set("", "locked", locked);
        cell.f_SetSprite("LandIcon", fmt::format("Icon_Land{:02}", int{land.landId}));
        cell.f_SetText("LandName", land.m_Template->szName);
        cell.f_SetText("LandLv", locked ? tr(kNotOpen) : tr(kLevel, int{land.lv}));
        cell.f_SetText("LandTime", tr(kHours, int{land.totalHours}));
        cell.f_SetText("SkillDesc", skill ? skill->szDesc : "");
        cell.f_SetText("StateDesc", locked ? tr(kNotConquered)
                                    : next ? tr(kNeedsHours, next->iNeedTime)
                                           : "");
        // A locked land with a next level gets none of the three, as the tip depends on next
        // alone.
        cell.f_SetActive("BtnLvUp", !locked && next);
        cell.f_SetActive("LvUpCost", !locked && next);
        cell.f_SetActive("LvMaxTip", !next);
        if (next) {
            // Enough hours leave the first reason empty; at 20 hours with 30 needed it is
            // kTooFewHours with 30. The hours are weighed here, while raise() looks at the price.
            cell.f_SetWhyNot("BtnLvUp",
                             land.totalHours < next->iNeedTime ? tr(kTooFewHours, next->iNeedTime) : "",
                             f_IsEnoughMoney(eUserAttr_Sycee, next->iCostSycee, false));
            f_SetPrice(cell, "LvUpCost", eUserAttr_Sycee, next->iCostSycee);
        }
        cell.f_RegClickEvent("BtnLvUp", &PatrolSkillPage::raise, int{land.landId});
    }
    void raise(int landId) {
        // Looked up again, as the land may have changed since it was drawn. A next row is taken
        // for granted, because the button is active only where there is one.
        const auto next = nextOf(pool_.m_SelfPatrolDt()->f_GetLand(landId));
        if (f_CanPay(eUserAttr_Sycee, next->iCostSycee, tr(kNoSycee)))
            pool_.f_PatrolUpgrade(landId, f_Answer(&PatrolSkillPage::raised, Failed{tr(kNotRaised)}));
    }
    void raised() {
        Ui_Trip(tr(kRaised));
        f_Show();
    }

    PatrolPool& pool_ = *DataPool::m_PatrolPool;
};

const PageOf<PatrolSkillPage> page(UIPageName::PatrolSkillPage);
}  // namespace
