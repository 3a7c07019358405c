/*
 * Shows what has been earned so far, the hourly rate and the time limit, and lets the player
 * collect. The figures are computed by AFKPool from its start time and the server's clock, so the
 * sums grow each second without another request. On collecting, the server's own award is shown
 * instead of the page's estimate.
 */
#include "battle/AFKPool.h"
#include "battle/PageNames.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "shop/RechargePool.h"

namespace {
// AFKPool drops incomplete minutes, so 59 seconds would bring nothing.
constexpr int kLeast = 60;  // seconds that are worth something

// What the player's heroes have earned while he was away, to be collected.
class AFKPInfoPage : public UIFramwork {
    void f_CustomAwake() override {
        constexpr int kHelp = 22;
        f_RegClickEvent({{"BtnHelp", CommonHelpParam{kHelp}}, {"BtnGet", &AFKPInfoPage::collect}});
    }
    void f_RegEvent() override { f_Every(1, &AFKPInfoPage::f_Show); }
    void f_Ask() override {
        if (f_AsksAgain()) DataPool::m_AFKPool->f_QueryAFKTimeInfo(f_Told(&AFKPInfoPage::f_Show));
    }

    void f_Show() override {
        const auto& pool = *DataPool::m_AFKPool;
        const auto rate = pool.f_GetRate(), earned = pool.f_GetEarned();
        f_SetText("Time", GameTools::f_GetStringBySecond(pool.afkTime()));
        // afkTime stays between 0 and the limit, so the bar does between 0 and 1: two hours of
        // eight give 0.25.
        f_Set("TimeBar", "value", static_cast<double>(pool.afkTime()) / pool.f_GetMostTime());
        f_SetText("TimeBar", fmt::format("Tối đa {} giờ", pool.f_GetMostTime() / 3600));
        f_SetText("ExpSum", earned.exp);
        f_SetText("ExpRate", fmt::format("+{}/giờ", dotted(rate.exp)));
        f_SetText("MoneySum", f_CountToChineseStr(earned.money));
        f_SetText("MoneyRate", fmt::format("+{}/giờ", dotted(rate.money)));
        // For information only; both the rate and the sum already contain it.
        const int bonus = DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_AFKBonus);
        f_SetText("Bonus", bonus ? fmt::format("Đã gồm {}% thưởng VIP", bonus) : "");
        f_SetWhyNot("BtnGet", pool.afkTime() < kLeast ? "Treo máy từ 1 phút trở lên mới có thưởng" : "");
    }

    void collect() { DataPool::m_AFKPool->f_GetAward(f_Answer(&AFKPInfoPage::tell)); }
    void tell() {
        // Filled by the award message, so it must not be read before the answer to f_GetAward.
        const auto& award = DataPool::m_AFKPool->m_Award();
        f_OpenPage(GainAwardParam{{{EM_ResourceType::Money, eUserAttr_Exp, award.exp},
                                   {EM_ResourceType::Money, eUserAttr_Money, award.money}}});
        f_Show();
    }
};

const PageOf<AFKPInfoPage> page(UIPageName::AFKInfoPage, UIPlace::Game, "AFKInfoPage");
}  // namespace
