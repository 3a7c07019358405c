#include "battle/SweepResults.h"
#include "core/data/DataPool.h"
#include "core/data/GameConst.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "core/util/FormulaTools.h"
#include "pvp/ArenaPool.h"

namespace {
// What several fights on the ladder have brought, one after the other.
class ArenaSweepPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnClose", &ArenaSweepPage::f_Close);
        f_AddPanel<SweepResults>(
            "Fights", [this]() -> auto& { return fights_; }, f_Later<>(&ArenaSweepPage::end));
    }
    void f_RegEvent() override {
        constexpr int kVigor = GameConst::ArenaVigorCost;
        auto& level = RuntimeValues::m_sLvInfo;  // he may rise in between
        fights_.clear();
        for (const auto& award : DataPool::m_ArenaPool->m_SweepRet().RewardList) {
            const auto exp = FormulaTools::f_VigorCost2Exp(level.m_iAddLv, kVigor);
            const auto more = FormulaTools::f_Exp2AddExp(exp);
            fights_.push_back({{award, {EM_ResourceType::Money, eUserAttr_Fame, GameConst::ArenaWinFame}},
                               exp,
                               more,
                               FormulaTools::f_VigorCost2Money(level.m_iAddLv, kVigor)});
            level.f_AddExp(exp + more);
        }
        f_SetActive("BtnClose", fights_.empty());
    }
    void end() { f_SetActive("BtnClose", true); }

    std::vector<SweepResult> fights_;
};

const PageOf<ArenaSweepPage> page(UIPageName::ArenaSweepPage);
}  // namespace
