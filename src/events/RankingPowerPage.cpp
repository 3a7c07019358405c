/*
 * Shows the power ranking of a new server with its awards and the time left. The page holds the
 * event id and a timer, while its panel supplies the general ranking panel with rows, awards and
 * the player's own rank and power. The page leaves once the event is no longer open.
 */
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "events/EventRankPanel.h"
#include "events/EventTimePool.h"
#include "events/LeaveEvent.h"
#include "events/RankingPowerAwardPool.h"
#include "framework/util/BaseTools.h"
#include "heroes/TeamPool.h"
#include "shop/EventOfferParams.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"

namespace {
class PowerPanel : public EventRankPanel {
public:
    // Takes the event by reference, because the page creates the panel in f_CustomAwake and sets
    // the id only in f_RegEvent. A copy would stay 0.
    PowerPanel(UIView& parent, const int& event) : EventRankPanel(parent), event_(event) {}

private:
    void f_RegEvent() override {
        // Cleared before the base class starts, so that the ranking is asked for from its first
        // row again.
        pool_.ClearListRank();
        EventRankPanel::f_RegEvent();
    }
    void f_AskForMore(SocketCallbackDT callbacks) override { pool_.f_RankList(std::move(callbacks)); }
    const EventRanking& f_GetRanking() const override { return pool_.f_GetRanking(); }
    std::string_view f_GetAward(int rank) const override {
        // A rank without an award row gives an empty text.
        const auto award = tables::m_RankingPowerAwardSC.GetAwardDTByRank(event_, rank);
        return award ? award->szAward : "";
    }
    std::string f_GetMyRank() const override {
        constexpr int kRank = 2283, kNone = 1037;
        return pool_.f_GetMyRank() ? tr(kRank, pool_.f_GetMyRank()) : tr(kNone);
    }
    int f_GetMyScore() const override { return DataPool::m_TeamPool->f_GetTotalBattlePower(); }

    const int& event_;
    RankingPowerAwardPool& pool_ = *DataPool::m_RankingPowerAwardPool;
};

// Who is the strongest when the first days of a server are over.
class RankingPowerPage : public PageWith<RankingPowerParam> {
    void f_CustomAwake() override { f_AddPanel<PowerPanel>("Ranking", event_); }
    void f_RegEvent() override {
        event_ = f_Param().event;
        // Closes before the timer is started if the event has no awards to show.
        if (tables::m_RankingPowerAwardSC.f_GetSCByEventTimeId(event_).empty()) return f_Close();
        f_Every(1, &RankingPowerPage::passTime);
    }
    void f_Show() override {
        // The countdown ends seven days after the server's opening: with two days gone, it shows
        // five. It is for display only, as passTime asks the event pool whether to leave.
        constexpr int kLasts = 7 * BaseTools::kDay;
        f_SetText("ActivityEndTime",
                  f_GetTimeLeft(GameTools::f_GetSecondsUntil(GameTools::OpenSeverTime + kLasts)));
    }
    void passTime() {
        f_Show();
        const auto& event = *tables::m_EventTimeSC.f_GetSC(event_);
        if (!DataPool::m_EventTimePool->f_IsOpen(event)) f_LeaveEvent(*this);
    }

    int event_ = 0;
};

const PageOf<RankingPowerPage> page(UIPageName::RankingPowerPage);
}  // namespace
