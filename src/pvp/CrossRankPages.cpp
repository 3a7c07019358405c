/*
 * Shows the ranking of either battle, one zone at a time, together with the player's own place.
 * Choosing a tab or scrolling to the end asks the pool's list for more, and f_Show draws whatever
 * that list holds. zone_ is the key with which rows and ask reach into RankDict, so it must name
 * an existing zone before either is called.
 */
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "pvp/ChaosBattlePool.h"
#include "pvp/CrossServerBattlePool.h"
#include "pvp/PageNames.h"
#include "pvp/RankText.h"
#include "social/PlayerCard.h"

namespace {
// The best players of all servers, in zones of a like power.
class CrossRankPage : public WithList<UIFramwork> {
protected:
    virtual CrossBattlePool& f_Pool() const = 0;

private:
    void f_CustomAwake() override {
        f_RegInputEvent("RankItemParent", InputEvent::ScrollEnd, &CrossRankPage::readOn);
    }
    void f_RegEvent() override {
        // With no zone there is no key to choose, and the at() in rows would throw.
        if (f_Pool().RankDict.empty()) return f_Close();
        zone_ = f_Pool().RankDict.begin()->first;
        f_GetObject("RankItemParent")->scrollTo(0);
    }
    void f_Ask() override {
        ask(true);
        f_Pool().f_RankListSelf({f_Later<>(&CrossRankPage::f_Show), {}});
    }
    const std::vector<CrossRankPoolDT>& rows() const { return f_Pool().RankDict.at(zone_).rows; }
    void choose(int zone) {
        // Tapping the open tab again keeps the place in the list.
        if (zone == zone_) return;
        zone_ = zone;
        f_GetObject("RankItemParent")->scrollTo(0);
        ask(true);
        // Draws at once what is already known of the zone, without waiting for the answer.
        f_Show();
    }
    void ask(bool first) { f_Pool().RankDict.at(zone_)(first, f_AnswerList()); }
    void readOn() {
        constexpr int kNewDay = 1036;
        // Scrolling can also stop midway, and then no further page is needed.
        if (!f_IsAtEnd("RankItemParent")) return;
        const auto known = rows().size();
        ask(false);
        // Asking can drop a list that has grown old. If 30 rows were known and fewer are left, the
        // ranking has begun anew, so the player is told and sent back to the top. An unchanged
        // count is the usual case while the next page is still on its way.
        if (rows().size() >= known) return;
        Ui_Trip(tr(kNewDay));
        f_GetObject("RankItemParent")->scrollTo(0);
    }

    void f_Show() override {
        std::vector<int> zones;
        for (const auto& [zone, _] : f_Pool().RankDict) zones.push_back(zone);
        f_Fill("TabGrid", zones, &CrossRankPage::showZone);
        f_Fill("RankItemParent", rows(), &CrossRankPage::showRow);
        f_ShowEmptyTip("NullDataTip", rows().empty());
        const auto self = f_Pool().SelfRankInfo();
        // The own row stays hidden until the server has told his place.
        f_SetActive("SelfRankItem", self.has_value());
        if (!self) return;
        UIPart own(*f_GetObject("SelfRankItem"), *this);
        showRow(own, *self);
    }
    void showZone(UIPart& cell, int zone) {
        cell.f_SetText("", f_Pool().f_GetZoneName(zone));
        cell.f_Set("", "checked", zone == zone_);
        cell.f_RegClickEvent(&CrossRankPage::choose, zone);
    }
    void showRow(UIPart& cell, const CrossRankPoolDT& row) {
        constexpr int kNoRank = 1037;
        // A rank of 0 means that he has no place, and a text stands there instead.
        cell.f_SetText("Rank", row.m_Rank ? f_GetRankText(row.m_Rank) : tr(kNoRank));
        cell.f_SetText("PlayerName", row.m_PlayerName);
        cell.f_SetText("Title", f_Pool().f_GetTitleName(row.m_TitleId));
        cell.f_SetText("ServerId", f_Pool().f_GetServerName(row.m_ServerId));
        cell.f_SetText("PlayerPower", f_GetPowerText(row.m_PlayerPower));
    }

    int zone_ = 0;
};

class CrossServerBattleRankPage : public CrossRankPage {
    CrossBattlePool& f_Pool() const override { return *DataPool::m_CrossServerBattlePool; }
};
class ChaosBattleRankPage : public CrossRankPage {
    CrossBattlePool& f_Pool() const override { return *DataPool::m_ChaosBattlePool; }
};

const PageOf<CrossServerBattleRankPage> crossServer(UIPageName::CrossServerBattleRankPage);
const PageOf<ChaosBattleRankPage> chaos(UIPageName::ChaosBattleRankPage);
}  // namespace
