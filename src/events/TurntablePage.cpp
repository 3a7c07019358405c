/*
 * Shows the turntable with its jackpot, a list of recent winners and the chests for the draws of
 * the week. The page is reached through the way at the end, which checks that the event is open
 * and queries the pool before the page appears. A draw sends one request for one or ten turns; the
 * wheel then stops at the first prize won, and all prizes are shown together. The tabs read the
 * same pool as the page, which also watches the chests so that their tab can carry a red dot.
 */
#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/ui/WheelPage.h"
#include "core/util/GameTools.h"
#include "events/LeaveEvent.h"
#include "events/PageNames.h"
#include "events/TurntablePool.h"
#include "framework/util/BaseTools.h"
#include "shop/ShowVipParam.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "toolkit/AwardEntry.h"
#include "toolkit/GotoPage.h"

namespace {
constexpr int kBoxes = TurntablePool::kBoxes;
constexpr auto kNotTaken = "Nhận thưởng thất bại";

TurntablePool& pool() { return *DataPool::m_TurntablePool; }

// Who was lucky lately.
class RecordPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Show() override {
        f_Fill("RecordParent", pool().m_RecordList(), &RecordPanel::showRecord);
        f_SetActive("NoRecord", pool().m_RecordList().empty());
    }
    void showRecord(UIPart& cell, const LotteryRecordMsg& record) {
        const auto server = tables::m_ServerInforSC.f_GetText(record.iServerId, &ServerInforDT::szName);
        const ResourceCommonDT prize(record.uType, record.uId, record.uNum);
        // The space before the server's name is part of that piece, so a record without a known
        // server leaves no gap.
        cell.f_SetText("RecordItem", fmt::format("{}{} [goldText]【{}】[-] may mắn nhận: [good]{} {}[-]",
                                                 f_GetDayAndTime(record.iTime),
                                                 server.empty() ? "" : fmt::format(" {}", server),
                                                 record.szRoleName, prize.mResourceNum, prize.mName));
    }
};

// The chests that the draws of a week open.
class BoxPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override { f_RegClickEvent("OneKeyGet", &BoxPanel::takeAll); }
    void f_Show() override {
        std::vector<BoxInfo> boxes;
        for (int idx = 0; idx < kBoxes; ++idx) boxes.push_back(pool().f_GetBoxInfo(idx));
        std::erase_if(boxes, [](const auto& box) { return box.mBoxState == EM_AwardGetState::Invalid; });
        constexpr int kNone = 2193;
        // One chest that can be taken is enough for the button that takes them all. Otherwise it
        // gets a text that tells why not.
        const bool canTake = std::ranges::count(boxes, EM_AwardGetState::CanGet, &BoxInfo::mBoxState) > 0;
        f_SetWhyNot("OneKeyGet", canTake ? "" : tr(kNone));
        f_SetText("AwardWeekName", fmt::format("Thưởng tích luỹ tuần này： {}", dotted(pool().m_BoxCount)));
        f_Fill("RebateParent", boxes, &BoxPanel::showBox);
    }
    void showBox(UIPart& cell, const BoxInfo& box, int idx) {
        // The draws of the week are measured against what the chest needs: with 12 draws, a chest
        // for 20 shows 12 of 20.
        f_ShowAwardEntry(
            cell, {fmt::format("{} lượt rút có thể nhận", box.mBoxScore),
                   f_GetAwardPoolDTByAwardId(box.mBoxId), box.mBoxState, pool().m_BoxCount, box.mBoxScore});
        cell.f_RegClickEvent("BtnGet", &BoxPanel::take, idx);
    }
    void take(int idx) { pool().f_QueryTurntableBox(idx, f_AnswerGains(Failed{kNotTaken})); }
    // The request names no chest; which of them are due is not worked out here.
    void takeAll() { pool().f_OneKeyGetBox(f_AnswerGains(Failed{kNotTaken})); }
};

// A wheel with ten prizes. One of them is a share of the jackpot that all players fill.
class TurntablePage : public WheelPage {
    void f_CustomAwake() override {
        // The wheel's own setup comes before the buttons and tabs of this page are added.
        WheelPage::f_CustomAwake();
        f_RegClickEvent({{"BtnBuyOne", &TurntablePage::draw, false},
                         {"BtnBuyTen", &TurntablePage::draw, true},
                         {"RechangeBtn", &TurntablePage::f_OpenOver, ShowVipParam{EM_ShowVipTab::Recharge}}});
        f_AddTab<RecordPanel>("TabRecord", "RecordPanel");
        f_AddTab<BoxPanel>("btnOpenAwardBox", "RebatePage");
        for (const auto& slot : tables::m_TurntableLotterySC.f_GetAll()) showSlot(slot);
    }
    void showSlot(const TurntableLotteryDT& slot) {
        const auto& [type, id, num] = slot.award;
        const auto widget = fmt::format("Item{}", slot.iId);
        f_SetResource(widget, {type, id, num});
        // For money the number in the table isn't an amount but a share of the jackpot in per
        // cent. A 10 there replaces the count that f_SetResource has set with a text for 10%, and
        // a click explains it. Other prizes keep their count.
        if (static_cast<EM_ResourceType>(type) != EM_ResourceType::Money) return;
        f_Set(widget, "count", fmt::format("Trả {}%", num));
        f_RegClickEvent(widget, &TurntablePage::explainJackpot, num);
    }
    void explainJackpot(int share) { Ui_Trip(fmt::format("Trúng ô này, nhận {}% quỹ thưởng", share)); }

    void f_RegEvent() override {
        const auto time = pool().f_GetOpenTime();
        // When no event is open the end is 0, a moment long past, and the first tick leaves the
        // page.
        end_ = time ? BaseTools::f_Data2Int(time->iEndTime) : 0;
        f_ShowOn(UIMessageDef::UI_TurntablePage_UpdateRecord);
        f_Every(1, &TurntablePage::passTime);
    }
    void f_Ask() override {
        // The way to this page has already queried the turntable, so the first time that request
        // is spared. The chests are not part of it and are asked for each time.
        if (f_AsksAgain()) pool().f_QueryTurntableInfo(f_Told(&TurntablePage::f_ShowNews));
        pool().f_QueryTurntableBoxInfo(f_Told(&TurntablePage::f_ShowNews, Failed{"Truy vấn thất bại！"}));
    }
    int secondsLeft() const { return GameTools::f_GetSecondsUntil(end_); }
    void showTime() { f_SetText("AwardEndTime", f_GetTimeLeft(secondsLeft())); }
    void passTime() {
        showTime();
        if (!secondsLeft()) f_LeaveEvent(*this);
    }
    void f_Show() override {
        f_SetText("CurSyceeText", f_CountToChineseStr(pool().m_CurSyceeRemain));
        f_SetText("BtnBuyOne", fmt::format("Quay 1  ·  {} KNB", dotted(prices_.iParam1)));
        f_SetText("BtnBuyTen", fmt::format("Quay 10  ·  {} KNB", dotted(prices_.iParam2)));
        // Each button is judged by its own price: who can pay for one turn but not for ten can
        // still use the first. An empty text stands for no obstacle.
        for (const auto& [button, price] :
             {std::pair("BtnBuyOne", prices_.iParam1), {"BtnBuyTen", prices_.iParam2}})
            f_SetWhyNot(button, f_GetMoneyNum(eUserAttr_Sycee) < price ? "Không đủ KNB!" : "");
        // Done here as well so that the time is there before the first tick.
        showTime();
        bool hasBox = false;
        // Goes through the chests itself, because the dot must also be right while their tab has
        // never been opened.
        for (int idx = 0; idx < kBoxes; ++idx)
            hasBox |= pool().f_GetBoxInfo(idx).mBoxState == EM_AwardGetState::CanGet;
        f_SetReddot("btnOpenAwardBox", hasBox);
    }

    void draw(bool tenTimes) {
        // The time may run out between the last tick and the click. The message is the same text
        // that the clock shows at 0.
        if (!secondsLeft()) return Ui_Trip(f_GetTimeLeft(0));
        // The failure text is chosen here, since the answer no longer tells which of the two
        // buttons was used.
        pool().f_QueryLotteryDraw(tenTimes, f_Turn(tenTimes ? "Quay 10 thất bại！" : "Quay 1 thất bại！"));
    }
    int f_GetSector() override {
        const auto slots = tables::m_TurntableLotterySC.f_GetAll();
        const auto& won = pool().m_TempIdList;
        // The sector is the place of the slot in the table and not its ID: if the IDs run from 1,
        // a win of 4 stops at sector 3. Of ten prizes only the first decides. With nothing won, 0
        // is looked for, and an ID that isn't found gives sector 0.
        const auto slot = std::ranges::find(slots, won.empty() ? 0 : won.front(), &TurntableLotteryDT::iId);
        return slot == slots.end() ? 0 : static_cast<int>(slot - slots.begin());
    }
    // All that was won is shown, including the nine prizes of ten turns at which the wheel didn't
    // stop.
    void f_ShowPrize() override { f_OpenPage(GainAwardParam{pool().m_TurntableAwardList}); }

    // iParam1 is the price of one turn and iParam2 that of ten. The reference is bound when the
    // page is made, so the parameters must be loaded by then.
    const GameParamDT& prices_ = GameTools::f_GetGameParam(eParam_Turntable);
    std::int64_t end_ = 0;
};

const PageOf<TurntablePage> page(UIPageName::TurntablePage);
// Gives the page's name a condition and a query: the first function tells whether the player may
// enter, the second fetches what the page shows first.
const WayOnAnswer way(
    UIPageName::TurntablePage,
    [] {
        // Both must hold: an event is open now, and the player has at least the level that the
        // parameter asks for.
        return pool().f_GetOpenTime() && DataPool::m_UserData->f_GetProperty(eUserAttr_Level) >=
                                             GameTools::f_GetGameParam(eParam_TurntableLevel).iParam1;
    },
    [](SocketCallbackDT callbacks) { pool().f_QueryTurntableInfo(std::move(callbacks)); });
}  // namespace
