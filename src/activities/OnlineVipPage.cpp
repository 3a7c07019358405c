/*
 * Draws each row of the award table with the online time still missing, and lets the player
 * collect the row that f_GetDue returns. Two pools feed it: one supplies the seconds spent online
 * today, the other tells what is taken and what is due. Both are queried, and each answer redraws
 * the page. A timer redraws it every second, so the countdowns move without new messages, and
 * closes the page once the award pool is no longer open.
 */
#include "activities/OnlineAwardPool.h"
#include "activities/OnlineVipAwardPool.h"
#include "activities/PageNames.h"
#include "core/data/AwardTexts.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "events/LeaveEvent.h"
#include "tables/ActivityTables.h"
#include "toolkit/RoleLook.h"

namespace {
// Four awards for staying online, one after the other.
class OnlineVipPage : public UIFramwork {
    void f_CustomAwake() override {
        constexpr int kSpecial = 1402;
        f_RegClickEvent("GetBtn", &OnlineVipPage::take);
        f_ShowOn(UIMessageDef::UI_ONLINE_VIP_AWARD);
        f_SetRole("Special", f_GetLookByCardId(kSpecial));
    }
    void f_RegEvent() override { f_Every(1, &OnlineVipPage::passTime); }
    void f_Ask() override {
        DataPool::m_OnlineAwardPool->f_QueryInfo(f_Told(&OnlineVipPage::f_Show));
        pool_.f_QueryInfo(f_Told(&OnlineVipPage::f_Show));
    }
    void f_Show() override {
        f_Fill("GoodsParent", tables::m_OnlineVipAwardSC.f_GetAll(), &OnlineVipPage::showAward);
        f_SetWhyNot("GetBtn", pool_.f_GetDue() ? "" : "Chưa có thưởng để nhận");
    }
    void passTime() {
        f_Show();
        if (!pool_.f_IsOpen()) f_LeaveEvent(*this);
    }
    static int secondsLeft(const OnlineVipAwardDT& award) {
        // iTime is in minutes, the counter in seconds: iTime 5 after 200 seconds online leaves 300
        // - 200 = 100. After 400 seconds the difference is -100 and becomes 0, which showAward
        // reads as ready.
        return std::max<int>(0, award.iTime * 60 - DataPool::m_OnlineAwardPool->m_timeSecondToday());
    }
    void showAward(UIPart& cell, const OnlineVipAwardDT& award) {
        const bool isTaken = pool_.CheckGetAward(award.iId);
        auto things = f_GetAwardByString(award.szAward);
        // things[0] below needs an element, so an award string that yields none leaves the cell as
        // it is.
        if (things.empty()) return;
        things[0].isGray = isTaken;
        cell.f_SetResource("Icon", things[0]);
        const int left = secondsLeft(award);
        cell.f_SetText("Time", isTaken ? "Đã nhận"
                               : left  ? GameTools::f_GetStringBySecond(left)
                                       : "[good]Có thể nhận");
    }
    void take() {
        constexpr int kNotTaken = 1274;
        const auto award = pool_.f_GetDue();
        // The row travels with the request, so taken shows the gains of this very row and doesn't
        // ask f_GetDue again.
        pool_.f_GetAward(award->iId, f_Answer(&OnlineVipPage::taken, Failed{tr(kNotTaken)}, award));
    }
    void taken(RowRef<OnlineVipAwardDT> award) {
        f_Show();
        f_OpenPage(GainAwardParam{f_GetAwardByString(award->szAward)});
    }

    OnlineVipAwardPool& pool_ = *DataPool::m_OnlineVipAwardPool;
};

const PageOf<OnlineVipPage> page(UIPageName::OnlineVipPage);
}  // namespace
