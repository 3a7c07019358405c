#include "challenge/RunningManPool.h"
#include "core/data/DataPool.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"

namespace {
constexpr float ShowTimeDis = 0.4F;
constexpr int kTollgate = 864, kCost = 865;

// What a sweep has brought, line by line.
class RunningManSweepPage : public UIFramwork {
    void f_CustomAwake() override { f_RegClickEvent("BtnSweepFinish", &RunningManSweepPage::f_Close); }
    void f_RegEvent() override {
        shown_ = 0;
        f_Every(ShowTimeDis, &RunningManSweepPage::showNext);
    }
    void showNext() {
        if (shown_ == results().size()) return;
        ++shown_;
        f_Show();
        f_GetObject("Results")->scrollTo(static_cast<int>(shown_));
    }
    void f_Show() override {
        f_Fill("Results", std::vector(results().begin(), results().begin() + static_cast<int>(shown_)),
               &RunningManSweepPage::showResult);
        f_SetActive("BtnSweepFinish", shown_ == results().size());
    }
    void showResult(UIPart& cell, const RunningManSweepResult& result) {
        using enum RunningManSweepResult::RunningManSweepType;
        const auto type = result.m_eResultType;
        const auto& buff = result.m_BuffProperty;
        cell.f_SetText("Name", type == Tollgate  ? tr(kTollgate, result.m_iTollgateId)
                               : type == Buff    ? "Trợ Lực"
                               : type == ChapBox ? "Rương"
                                                 : "Tổng Cộng");
        cell.f_SetActive("Money", type == Tollgate || type == Total);
        cell.f_SetText("MoneyLabel", fmt::format("{}{}", result.m_iMoney, result.m_szMoneyDesc));
        cell.f_SetText("PrestigeLabel", fmt::format("{}{}", result.m_iPrestige, result.m_szPrestigeDesc));
        cell.f_SetText("Buff",
                       type != Buff
                           ? ""
                           : fmt::format("[F5BF3DFF]{}[-] [7ed957]+{}[-]   {}", f_GetProName(buff.iProId),
                                         f_GetPercentagePro(buff.iProId, buff.iPro),
                                         tr(kCost, result.m_iBuffIdx * RunningManPool::kBuffCost)));
        cell.f_SetResources("Awards", result.m_ChapBoxAward);
    }
    static const std::vector<RunningManSweepResult>& results() {
        return DataPool::m_RunningManPool->m_SweepResults();
    }

    std::size_t shown_ = 0;
};

const PageOf<RunningManSweepPage> page(UIPageName::RunningManSweepPage);
}  // namespace
