/*
 * Plays back the outcome of a sweep as a list that grows line by line, read from the pool's
 * m_SweepResults. The finish button stays hidden until the list says that its entries are shown;
 * pressing it closes the page and goes on to the spoils.
 */
#include "battle/GrowingList.h"
#include "challenge/PageNames.h"
#include "challenge/RunningManPool.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "dungeon/Spoils.h"

namespace {
constexpr int kTollgate = 864, kCost = 865;

// What a sweep has brought, line by line.
class RunningManSweepResults : public GrowingList<RunningManSweepResult> {
public:
    using GrowingList::GrowingList;

private:
    // One cell layout serves four kinds of line, so what a kind doesn't use is switched off or
    // given an empty text here.
    void f_ShowEntry(UIPart& cell, const RunningManSweepResult& result, int /*number*/) override {
        using enum RunningManSweepResult::RunningManSweepType;
        const auto type = result.m_eResultType;
        const auto& buff = result.m_BuffProperty;
        cell.f_SetText("Name", type == Tollgate  ? tr(kTollgate, result.m_iTollgateId)
                               : type == Buff    ? "Trợ Lực"
                               : type == ChapBox ? "Rương"
                                                 : "Tổng Cộng");
        cell.f_SetActive("Money", type == Tollgate || type == Total);
        cell.f_SetText("MoneyLabel",
                       fmt::format("{}{}", f_CountToChineseStr(result.m_iMoney), result.m_szMoneyDesc));
        cell.f_SetText("PrestigeLabel",
                       fmt::format("{}{}", dotted(result.m_iPrestige), result.m_szPrestigeDesc));
        // m_iBuffIdx counts from 1 and each step costs kBuffCost more stars: the first bonus is
        // shown with 3, the third with 3 * 3 = 9.
        cell.f_SetText(
            "Buff", type != Buff ? ""
                                 : fmt::format("[goldText]{}[-] [good]+{}[-]   {}", f_GetProName(buff.iProId),
                                               f_GetPercentagePro(buff.iProId, buff.iPro),
                                               tr(kCost, result.m_iBuffIdx * RunningManPool::kBuffCost)));
        cell.f_SetResources("Awards", result.m_ChapBoxAward);
    }
};

class RunningManSweepPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnSweepFinish", &RunningManSweepPage::finish);
        // The lambda hands over the pool's own list by reference, and the later call of f_Show is
        // what brings up the finish button once the entries are shown.
        results_ = &f_AddPanel<RunningManSweepResults>(
            "Results", []() -> auto& { return DataPool::m_RunningManPool->m_SweepResults(); },
            f_Later<>(&RunningManSweepPage::f_Show));
    }
    void f_Show() override { f_SetActive("BtnSweepFinish", results_->f_AreShown()); }
    void finish() {
        f_Close();
        f_ShowSpoils({});
    }

    RunningManSweepResults* results_ = nullptr;
};

const PageOf<RunningManSweepPage> page(UIPageName::RunningManSweepPage);
}  // namespace
