/*
 * Shows the discount event in three tabs: the goods, a rebate on the next payment, and gifts for
 * what the whole server has bought. Each tab asks for its own data when it is opened and shows
 * itself again on the answer; buying and taking go through the pools, too. The tabs are linked by
 * m_proc, which purchases raise and which opens the rebate once it reaches kFull. The page itself
 * checks each second whether the event is over and whether a rebate waits to be collected.
 */
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "events/LeaveEvent.h"
#include "events/PageNames.h"
#include "events/TimeDiscountPool.h"
#include "shop/ShopGoods.h"
#include "shop/ShowVipParam.h"
#include "toolkit/AwardEntry.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kFull = TimeDiscountPool::kFull;
constexpr auto kNotLoaded = "Gửi tin thất bại！", kNotBought = "Mua thất bại！",
               kNotTaken = "Nhận thất bại！";

TimeDiscountPool& pool() { return *DataPool::m_TimeDiscountPool; }

// Six things at a discount.
class DiscountPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Ask() override { pool().f_RequestInfo(f_Told(&DiscountPanel::f_Show, Failed{kNotLoaded})); }
    void f_Show() override {
        f_Fill("Items", pool().f_GetAll(), &DiscountPanel::showGoods);
        // Without the cast this would be a division of integers, and the slider would stay at 0
        // until the very end. With it, 45 of 100 gives 0.45.
        f_Set("SliderDiscount", "value", static_cast<double>(pool().m_proc) / kFull);
        f_SetText("SliderDiscount", fmt::format("{}/{}", dotted(pool().m_proc), dotted(kFull)));
    }
    void showGoods(UIPart& cell, const DiscountPropPoolDT& offer) {
        // This needs no check for null, because the pool only saves offers that have a row in the
        // table.
        const auto& row = *offer.m_DiscountPropDT();
        // The table holds the share of the price that is left, while the cell wants what is taken
        // off: 70 becomes a reduction of 30. The old price is the plain cost of the row.
        f_ShowGoods(cell, {.iId = offer.iId,
                           .goods = row.goods,
                           .aPrice = {{{kMoney, row.cost.iId, row.iDiscountPrice}}},
                           .times = offer.m_BuyTimes,
                           .limit = 1,
                           .iReduction = 100 - row.iDiscountPer,
                           .aOldPrice = {row.cost.iNum}});
        cell.f_RegClickEvent("BtnBuy", &DiscountPanel::buy, &row);
    }
    void buy(RowRef<DiscountPropDT> row) {
        // The request is only sent if the money suffices for the discounted price, not the old
        // one.
        if (f_CheckEnoughWaste(f_GetPage(), {{kMoney, row->cost.iId, row->iDiscountPrice}}))
            pool().f_Buy(row->iId, f_AnswerGains(Failed{kNotBought}));
    }

    static constexpr int kMoney = static_cast<int>(EM_ResourceType::Money);
};

// Part of what he pays comes back, once he has bought enough at a discount.
class RechargePanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override {
        f_RegClickEvent(
            {{"BtnGetRecharge", &RechargePanel::take},
             {"BtnGoRecharge", &RechargePanel::f_OpenOver, ShowVipParam{EM_ShowVipTab::Recharge}}});
    }
    void f_RegEvent() override { f_Every(1, &RechargePanel::showTime); }
    void f_Ask() override { pool().f_ChargeInfo(f_Told(&RechargePanel::f_Show, Failed{kNotLoaded})); }
    void showTime() {
        const auto rebate = pool().m_DiscountRechargeDT();
        if (!rebate) return;
        // The table counts in hours and the start is in seconds, so 2 hours end 7200 seconds after
        // it. The 64 bits keep the product and the sum from overflowing an int.
        const auto end = pool().m_StartTime + std::int64_t{rebate->iDiscountTime} * 3600;
        const int left = GameTools::f_GetSecondsUntil(end);
        f_SetText("LabelTime", f_GetTimeLeft(left));
        // Paying makes sense only while the time runs and as long as he hasn't done so.
        f_SetActive("BtnGoRecharge", left && !pool().m_GetState);
        // True only on the tick where the time runs out: left_ was 1 and left is 0. On the next
        // tick both are 0 and nothing is asked, nor is it for a rebate that was over from the
        // start.
        if (std::exchange(left_, left) && !left) f_AskAgain();  // the next one may begin
    }
    void f_Show() override {
        const auto rebate = pool().m_DiscountRechargeDT();
        // Who has bought enough but has no rebate sees neither of the two parts.
        f_SetActive("RechargeOpen", pool().f_HasBoughtEnough() && rebate);
        f_SetActive("RechargeClose", !pool().f_HasBoughtEnough());
        f_SetText("Missing", fmt::format("{}/{}", dotted(pool().m_proc), dotted(kFull)));
        // Everything below reads the row of the rebate.
        if (!rebate) return;
        f_SetText("LabelLevel",
                  fmt::format("Bạn được khuyến mãi nạp： [goldText]{} KNB", dotted(rebate->iLevel)));
        f_SetText("LabelReturnValue",
                  fmt::format("KNB tặng thêm： [goldText]{} KNB", dotted(rebate->iReturn)));
        f_SetActive("BtnGetRecharge", pool().m_GetState);
        // Also sets the button for paying, which would otherwise wait for the next tick.
        showTime();
    }
    // On success the pool sets m_proc back to 0, so the tab then closes until he has bought enough
    // again.
    void take() { pool().f_ChargeGet(f_AnswerGains(Failed{kNotTaken})); }

    int left_ = 0;  // seconds
};

// What everybody gets for as much as the whole server has bought.
class OpenWelfarePanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Ask() override { gifts_.f_OpenServInfo(f_Told(&OpenWelfarePanel::f_Show, Failed{kNotLoaded})); }
    // The count belongs to the whole server, and each gift is measured against it: with 300
    // bought, a gift for 500 shows 300 of 500.
    void f_Show() override {
        f_SetText("LabelHasGetCount", gifts_.m_BuyCount);
        f_Fill("OpenWelfareParent", gifts_.f_GetOpenByState(), &OpenWelfarePanel::showGift);
    }
    void showGift(UIPart& cell, const Offer<DiscountAllServDT>& gift) {
        const auto& row = *gift.row;
        f_ShowAwardEntry(cell, {fmt::format("Số lượt mua đạt {} có thể nhận", dotted(row.iGetLimit)),
                                {{row.award.iType, row.award.iId, row.award.iNum}},
                                gifts_.f_GetState(gift),
                                gifts_.m_BuyCount,
                                row.iGetLimit});
        cell.f_RegClickEvent("BtnGet", &OpenWelfarePanel::take, gift.iId);
    }
    void take(int id) { gifts_.f_OpenServGet(id, f_AnswerGains(Failed{kNotTaken})); }

    // Part of the discount pool and not a pool of its own, so that one must exist before the panel
    // is made.
    DiscountAllServPool& gifts_ = pool().m_listOpenServ;
};

class TimeDiscountPage : public UIFramwork {
    // The numbers of the tabs. They have to stay in the order of the f_AddTab calls below, as
    // BtnGoto opens its tab by number.
    enum { Discount, Recharge, OpenWelfare };

    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnGoto", &TimeDiscountPage::f_OpenTab, int{Discount}}});
        constexpr int kCaoCao = 1100;
        f_SetRole("ModelParent/Hero", f_GetLookByCardId(kCaoCao));
        f_AddTab<DiscountPanel>("BtnDiscount", "TimeDiscountContent");
        f_AddTab<RechargePanel>("BtnRecharge", "RechargeContent");
        f_AddTab<OpenWelfarePanel>("BtnOpenWelfare", "OpenWelfareContent");
        f_RegReddot("BtnOpenWelfare", {EM_ReddotMsgType::DiscountAllServ});
        f_ShowMoney({eUserAttr_Sycee});
    }
    void f_RegEvent() override { f_Every(1, &TimeDiscountPage::passTime); }
    // Looked up anew on each call, since it depends on the player's level, which may change while
    // the page is open.
    static int secondsLeft() { return GameTools::f_GetSecondsUntil(TimeDiscountPool::f_GetEndTime()); }
    void f_Show() override {
        f_SetText("TimeLeft", f_GetTimeLeft(secondsLeft()));
        // There is no message to wait for: passTime calls f_Show each second, and the dot follows
        // the pool from there.
        f_SetReddot("BtnRecharge", pool().f_CanCollect());
    }
    void passTime() {
        f_Show();
        if (!secondsLeft()) f_LeaveEvent(*this);
    }
};

const PageOf<TimeDiscountPage> page(UIPageName::TimeDiscountPage);
}  // namespace
