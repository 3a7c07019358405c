/*
 * Shows the divine equipment event, lets the player draw once or ten times, and presents the score
 * boxes and the ranking. The event row is picked when the page registers its events, while scores,
 * ranking and gains are read from the pool, which the server's messages fill. A timer ticks each
 * second to update the time left and to leave once the event is over. Draws and boxes go out
 * through the pool, and a finished draw refreshes the page before it shows the gains.
 */
#include "core/Messages.h"
#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "events/GodDressPool.h"
#include "events/LeaveEvent.h"
#include "events/PageNames.h"
#include "framework/util/BaseTools.h"
#include "items/CommonShowAwardParam.h"
#include "tables/EquipTables.h"
#include "toolkit/BoxCommonItem.h"
#include "toolkit/GotoPage.h"

namespace {
constexpr int kBoxes = GodDressPool::kBoxes;

GodDressPool& pool() { return *DataPool::m_GodDressPool; }

// Divine equipment, drawn for sycee. Who draws most stands in a ranking.
class LimitGodEquipActPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnBuyOne", &LimitGodEquipActPage::draw, false},
                         {"BtnBuyTen", &LimitGodEquipActPage::draw, true},
                         {"RankAward", &LimitGodEquipActPage::showRankAwards}});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
    void f_RegEvent() override {
        // The row is kept for the life of the page, so prices and end time stay those of one event
        // even if another begins. Other methods read event_ without a check, which is why the page
        // closes here when there is none.
        event_ = pool().f_GetCur();
        if (!event_) return f_Close();
        f_Every(1, &LimitGodEquipActPage::passTime);
    }
    void f_Ask() override {
        // Asks nothing once the time is up, as the page is then about to leave.
        if (f_AsksAgain() && secondsLeft()) pool().f_QueryGodDressInfo(f_Told(&LimitGodEquipActPage::f_Show));
    }

    int secondsLeft() const { return GameTools::f_GetSecondsUntil(BaseTools::f_Data2Int(event_->iEndTime)); }
    bool isFirstToday() const { return pool().m_TodayCurCount == 0; }
    // The first draw of the day costs a tenth, in whole numbers: a price of 280 becomes 28, and
    // any remainder is dropped. The discount sign and whyNot rely on the same count.
    int priceOfOne() const { return isFirstToday() ? event_->iOnePrice / 10 : event_->iOnePrice; }

    void showTime() {
        f_SetText("EndActTimeText", f_GetTimeLeft(secondsLeft()));
        f_SetActive("Draws", secondsLeft() > 0);
    }
    void passTime() {
        showTime();
        // f_LeaveEvent may do nothing while the page can't end yet, so it is tried again with each
        // tick until it closes.
        if (!secondsLeft()) f_LeaveEvent(*this);
    }
    void f_Show() override {
        constexpr int kShown = 3;
        const auto prizes = GameTools::f_GetListCommonDT(event_->szAward);
        if (!prizes.empty()) f_SetResource("IconArmSprite", prizes.front());
        f_SetText("ActCountNameText", event_->szTheme);
        f_SetText("ActTimeText",
                  fmt::format("{} - {}", describeDay(event_->iBeginTime), describeDay(event_->iEndTime)));
        auto preview = f_GetAwardPoolDTByAwardId(event_->iBuyAward);
        // Keeps the first three prizes. The size has to be checked first, because begin() + 3
        // would lie beyond the end of a shorter list.
        if (preview.size() > kShown) preview.erase(preview.begin() + kShown, preview.end());
        f_SetResources("AwardParent", preview);
        f_SetText("BtnBuyOne", fmt::format("Rút 1  ·  {} KNB", dotted(priceOfOne())));
        f_SetText("BtnBuyTen", fmt::format("Rút 10  ·  {} KNB", dotted(event_->iTenPrice)));
        f_SetActive("SprDiscount", isFirstToday());
        f_SetWhyNot("BtnBuyOne", whyNot(false));
        f_SetWhyNot("BtnBuyTen", whyNot(true));
        showTime();

        const auto box = [](int number) { return pool().f_GetBoxInfo(number); };
        f_SetText("ScoreLabel", pool().m_CurAccumIntegral);
        // The last box's score is the full length of the slider, so the boxes are expected in
        // rising order of score.
        f_ShowBoxes(*this, "BoxSlider", EM_BoxType::Event, kBoxes, box, pool().m_CurAccumIntegral,
                    box(kBoxes - 1).mBoxScore, f_Later<int>(&LimitGodEquipActPage::takeBox));

        const auto& ranking = pool().m_GodDressRankInfo;
        std::vector<GodDressRankUserMsg> best(ranking.m_RankUserInfo.begin(), ranking.m_RankUserInfo.end());
        // The ranking always arrives with ten places, and those with idx 0 are empty. They are
        // removed from a copy, which leaves the pool's data whole, and if none remain the sign for
        // an empty ranking appears.
        std::erase_if(best, [](const auto& place) { return !place.idx; });
        f_Fill("RankIntegralGrid", best, &LimitGodEquipActPage::showRank);
        f_SetActive("ActIntegralRankSign", best.empty());
        f_SetText("RankText", ranking.idx > 0 ? dotted(ranking.idx) : "---");
        f_SetText("IntegralText", ranking.uScore);
    }
    static std::string describeDay(int day) {
        const auto date = BaseTools::time_t2DateTime(BaseTools::f_Data2Int(day));
        return fmt::format("{}/{}", date.day, date.month);
    }
    void showRank(UIPart& cell, const GodDressRankUserMsg& player) {
        cell.f_SetText("Name", fmt::format("[goldText]{}[-].", int{player.idx}));
        cell.f_SetText("NameRole", std::string(player.szRoleName));
        cell.f_SetText("Point", player.uScore);
    }

    // Gives the first reason against a draw, or an empty text for none. Money is checked before
    // the daily limit. With iBuyTimes 20 and 13 draws made, 7 are left: one draw is allowed, but
    // ten are refused with kNotTenToday. At 20 draws, both are refused.
    std::string whyNot(bool tenTimes) const {
        constexpr int kNoSycee = 1509, kNoneToday = 1510, kNotTenToday = 1513, kNoTensToday = 1514;
        const int left = event_->iBuyTimes - pool().m_TodayCurCount;
        const int price = tenTimes ? event_->iTenPrice : priceOfOne();
        if (f_GetMoneyNum(eUserAttr_Sycee) < price) return tr(kNoSycee);
        if (left < 1) return tr(tenTimes ? kNoTensToday : kNoneToday);
        return tenTimes && left < 10 ? tr(kNotTenToday) : "";
    }
    void draw(bool tenTimes) {
        // The event can end between two ticks of the timer, so the time is checked again before
        // the request goes out.
        if (!secondsLeft()) return Ui_Trip(f_GetTimeLeft(0));
        constexpr int kNotDrawn = 1511, kNotDrawnTen = 1515;
        pool().f_QueryGodDressBuy(tenTimes, f_Answer(&LimitGodEquipActPage::drawn,
                                                     Failed{tr(tenTimes ? kNotDrawnTen : kNotDrawn)}));
    }
    void drawn() {
        f_Show();
        // The list was filled by the pool's listener for SC_GodDressBuy, not by the answer that
        // leads here.
        f_OpenPage(GainAwardParam{pool().m_GodAwardList});
    }

    void takeBox(int number) {
        constexpr int kNotTaken = 1508;
        pool().f_QueryGodDressBox(number, f_AnswerGains(Failed{tr(kNotTaken)}));
    }
    void showRankAwards() {
        constexpr int kRank = 1506, kRanks = 1507, kLast = 101;
        constexpr std::size_t kShown = 6;
        const auto awards = tables::m_GodDressRankAwardSC.f_GetSC(event_->iRankAwardID);
        if (!awards) return;
        CommonShowAwardParam shown;
        // first(kShown) needs at least six bands in the row. A band from 1 to 1 reads as a single
        // rank, 4 to 10 as a range, and one whose last rank is above 101 ends in "∞"; 101 itself
        // is still written out.
        for (const auto& [first, last, award] : std::span(awards->aBand).first(kShown))
            shown.rows.push_back({first == last
                                      ? tr(kRank, first)
                                      : tr(kRanks, first, last > kLast ? "∞" : std::to_string(last)),
                                  GameTools::f_GetListCommonDT(award)});
        f_OpenPage(shown);
    }

    RowRef<GodDressDT> event_ = nullptr;
};

const PageOf<LimitGodEquipActPage> page(UIPageName::LimitGodEquipActPage);
// The way to the page uses the same test as f_RegEvent, so that it doesn't lead to a page that
// would close at once.
const WayOnAnswer way(
    UIPageName::LimitGodEquipActPage, [] { return pool().f_GetCur() != nullptr; },
    [](SocketCallbackDT callbacks) { pool().f_QueryGodDressInfo(std::move(callbacks)); });
}  // namespace
