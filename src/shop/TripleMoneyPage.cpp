/*
 * Offers packs of sycee for pay coins while an event runs, counts down the time that is left and
 * leaves once it is over. The event's id in the page's parameter picks the packs, the end time and
 * the request. The event's info is asked for first, and f_Show fills the cards. A click on a card
 * goes through buy, which deals with the coins, to pay, which sends the request.
 */
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "events/EventTimePool.h"
#include "events/LeaveEvent.h"
#include "framework/util/BaseTools.h"
#include "shop/EventOfferParams.h"
#include "shop/PaidOffer.h"
#include "shop/RechargePool.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"

namespace {
// Sycee for pay coins, three times as much as otherwise.
class TripleMoneyPage : public PageWith<TripleMoneyParam> {
    void f_CustomAwake() override { f_ShowOn(UIMessageDef::UI_VOTE_APP_AWARD); }
    void f_RegEvent() override { f_Every(1, &TripleMoneyPage::tick); }
    void f_Ask() override {
        DataPool::m_EventTimePool->f_QueryInfo(
            event(), f_Told(&TripleMoneyPage::f_Show, Failed{"Tải sự kiện thất bại"}));
    }
    void f_Show() override {
        const auto packs = EventTimePool::f_GetTriplePacks(f_Param().event);
        // Without packs there is nothing to sell, so the page closes before it fills a card or
        // reads the end time.
        if (packs.empty()) return f_Close();
        f_Fill("Packs", packs, &TripleMoneyPage::showPack);
        countDown();
    }
    void showPack(UIPart& card, const TripleMoneyDT& pack) {
        const auto sycee = [](std::string_view what, int number) {
            ResourceCommonDT given(EM_ResourceType::Money, eUserAttr_Sycee, number);
            given.mName = what;
            return given;
        };
        // With 60, 60 and 60 in the row, the card reads 60, a bonus of 120, and 180 in all.
        const int bonus = pack.iSecondPayNum + pack.iThirdPayNum;
        f_ShowOffer(card, {.name = pack.szPayDesc,
                           .price = pack.iPayNum,
                           .awards = {sycee("Nhận cơ bản", pack.iFirstPayNum), sycee("Nhận ưu đãi", bonus),
                                      sycee("Tổng nhận", pack.iFirstPayNum + bonus)},
                           .times = timesOf(pack),
                           .limit = pack.iMaxNum});
        card.f_RegClickEvent("BtnPayType", &TripleMoneyPage::buy, &pack);
    }
    // It goes on for some days from the one on which he made his role. They begin at the hour when the server
    // opened.
    i32 secondsLeft() const {
        // A role made five hours into such a day, with iEndTime 7, has 6 days and 19 hours from
        // then: the remainder takes the start back to the hour of the opening.
        const auto made = DataPool::m_UserData->m_CreateTime;
        return made + event().iEndTime * BaseTools::kDay -
               (made - GameTools::OpenSeverTime) % BaseTools::kDay -
               GameSocket::GetInstance().f_GetServerTime();
    }
    void countDown() { f_SetText("ActivityEndTime", f_GetTimeLeft(secondsLeft())); }
    void tick() {
        countDown();
        if (secondsLeft() < 1) f_LeaveEvent(*this);
    }

    const EventTimeDT& event() const { return *tables::m_EventTimeSC.f_GetSC(f_Param().event); }
    int timesOf(const TripleMoneyDT& pack) const {
        return DataPool::m_EventTimePool->f_GetInfo(pack.iEventTime, pack.iId).idata[0];
    }
    void buy(RowRef<TripleMoneyDT> pack) {
        // The first callback carries only the row's id, which is all that pay needs; the second
        // starts over with the row itself.
        if (!f_AskForCoins(pack->iPayNum, pack->szPayDesc, f_Later<>(&TripleMoneyPage::pay, pack->iId),
                           f_Later<>(&TripleMoneyPage::buy, pack)))
            f_GetCoins(*this, pack->iPayNum);
    }
    void pay(int pack) {
        DataPool::m_RechargePool->RechargeTripleMoney(f_Param().event, pack, f_AnswerGains(Failed{kNotSold}));
    }
};

const PageOf<TripleMoneyPage> page(UIPageName::TripleMoneyPage);
}  // namespace
