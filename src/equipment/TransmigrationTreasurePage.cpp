/*
 * Runs the exchange of treasure copies for a fragment. Two choices drive the page: offer_, what
 * the player wants, and source_, the template of what he gives, with 0 for nothing chosen. Every
 * change of them ends in f_Show, which first drops a source that no longer qualifies and then
 * draws the rest. melt collects the actual copies at the last moment and sends them; the answer
 * clears the source or shows the refusal.
 */
#include <algorithm>

#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "equipment/EquipTools.h"
#include "equipment/GearPage.h"
#include "equipment/PageNames.h"
#include "equipment/TransmigrationTreasure.h"
#include "tables/EquipTables.h"
#include "toolkit/Costs.h"
#include "toolkit/Growth.h"

namespace {
constexpr int kTradeFor = 798, kPiece = 799, kNeeds = 797, kCount = 245, kRefused = 802;

// The furnace: copies of one treasure go in, and a fragment of a better one comes out.
class TransmigrationTreasurePage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnTreasSprite", &TransmigrationTreasurePage::showSources},
                         {"BtnChange", &TransmigrationTreasurePage::chooseFirst},
                         {"BtnChangeTreas", &TransmigrationTreasurePage::melt},
                         {"BtnCloseSources", &TransmigrationTreasurePage::closeSources}});
        f_ShowMoney({eUserAttr_Sycee});
    }
    void f_RegEvent() override {
        const auto& offers = tables::m_TransmigrationTreasureSC.f_GetAll();
        // The first offer is chosen at the start. With an empty table there is none, and the code
        // below has to allow for that.
        offer_ = offers.empty() ? nullptr : &*offers.begin();
        source_ = 0;
        closeSources();
    }
    void f_Show() override {
        f_Fill("SeleTreasItemParent", tables::m_TransmigrationTreasureSC.f_GetAll(),
               &TransmigrationTreasurePage::showOffer);
        constexpr int kNone = 800, kNothing = 801;
        const auto sources = findSources();
        // Comes before anything that reads source_. After a trade or a change in the bag, too few
        // copies may be left for the offer.
        if (!std::ranges::count(sources, source_, &TreasurePoolDT::m_iTempleteId))
            source_ = 0;  // it has gone in
        f_SetWhyNot("BtnChange", sources.empty() ? tr(kNone) : "");
        // From here on offer_ is read, also within costs, so nothing below may move above this
        // line.
        if (!offer_) return;
        const ResourceCommonDT target(EM_ResourceType::Treasure, offer_->iTreasureID, 0);
        f_SetResource("TreasureChange", {EM_ResourceType::TreasureFragment, offer_->iId, 1});
        f_SetText("LabelTitle", tr(kTradeFor, tr(kPiece, target.mName)));
        f_SetText("LabelTiShi", tr(kNeeds, offer_->iCost));
        std::string text;
        // A fresh treasure of that template stands in for one the player may not own, which gives
        // the bonuses before any strengthening.
        for (const auto& [id, value] : f_GetTreasurePro(TreasurePool::f_GetFresh(offer_->iTreasureID)))
            if (id) text += fmt::format("{} +{}   ", f_GetProName(id), f_GetPercentagePro(id, value));
        f_SetText("TreasuAtt", text);
        f_SetCosts(*this, "SysceeCount", costs());
        f_SetStep(*this, "BtnChangeTreas", costs(), source_ ? "" : tr(kNothing));

        // Built even for source_ 0, but its icon and quality are read only when a source is
        // chosen; otherwise the slot is empty with quality 1.
        const ResourceCommonDT source(EM_ResourceType::Treasure, source_, 0);
        f_SetSprite("BtnTreasSprite", source_ ? std::to_string(source.mIcon) : "");
        f_Set("BtnTreasSprite", "quality", source_ ? source.mImportant : 1);
        f_Set("BtnTreasSprite", "count", source_ ? fmt::format("x{}", offer_->iCost) : "");
    }
    // With how many of that fragment he has: he needs one of each.
    void showOffer(UIPart& cell, const TransmigrationTreasureDT& offer) {
        cell.f_SetResource("Icon", {EM_ResourceType::TreasureFragment, offer.iId, 0});
        cell.f_Set("Icon", "count", dotted(f_GetGoodNum(EM_ResourceType::TreasureFragment, offer.iId)));
        // Compares addresses, not ids: offer_ has to point at the row in the table itself.
        cell.f_SetActive("Chosen", &offer == offer_);
        cell.f_RegClickEvent(&TransmigrationTreasurePage::choose, &offer);
    }
    // The old source is dropped, since another offer can ask for a different number of copies.
    void choose(RowRef<TransmigrationTreasureDT> offer) {
        offer_ = offer;
        source_ = 0;
        f_Show();
    }

    Costs costs() const {
        Costs costs;
        for (const auto& cost : GameTools::f_GetListCommonDT(offer_->szCost))
            costs.emplace_back(cost.mResourceType, cost.mResourceId, cost.mResourceNum);
        return costs;
    }
    // In the order of the bag, so that the player knows which of them goes.
    std::vector<const TreasurePoolDT*> findSources() const {
        // Without an offer the list is empty, so f_Show can call this before it checks offer_.
        return offer_ ? f_GetCanTransmigrationList(*offer_) : std::vector<const TreasurePoolDT*>();
    }
    // The list opens only when there is something in it; otherwise the player gets a message.
    void showSources() {
        constexpr int kNone = 803;
        const auto sources = findSources();
        if (sources.empty()) return Ui_Trip(tr(kNone));
        f_SetActive("ChangeTresItem", true);
        f_Fill("TreasSelectItemParent", sources, &TransmigrationTreasurePage::showSource);
    }
    void showSource(UIPart& cell, const TreasurePoolDT& treasure) {
        cell.f_SetResource("Icon", {EM_ResourceType::Treasure, treasure.m_iTempleteId, 0});
        cell.f_SetText("Num", tr(kCount, DataPool::m_TreasurePool->f_GetTreasureNum(treasure.m_iTempleteId)));
        // Passes the template and not the record, as any spare copies of that kind will do.
        cell.f_RegClickEvent(&TransmigrationTreasurePage::take, int{treasure.m_iTempleteId});
    }
    void closeSources() { f_SetActive("ChangeTresItem", false); }
    void take(int treasure) {
        source_ = treasure;
        closeSources();
        f_Show();
    }
    // A source that is already chosen stays; otherwise the first in the order of the bag goes in.
    void chooseFirst() {
        const auto sources = findSources();
        if (!source_ && !sources.empty()) take(sources.front()->m_iTempleteId);
    }

    void melt() {
        std::vector<i64> copies;
        // The spare copies are looked up again here, because the bag may have changed since the
        // source was chosen.
        for (const auto* copy : DataPool::m_TreasurePool->f_GetSpare(source_)) copies.push_back(copy->iId);
        // The size is unsigned and the cost signed, and cmp_less compares them by their true
        // values. With too few copies, take(0) clears the source and redraws, and nothing is sent.
        if (std::cmp_less(copies.size(), offer_->iCost)) return take(0);  // one has gone meanwhile
        // Keeps the first iCost copies: with 5 spare ones and a cost of 3, two stay in the bag.
        copies.resize(static_cast<std::size_t>(offer_->iCost));
        // The price in money and goods is checked last, so the request goes out only when both
        // copies and costs are there.
        if (!f_CheckCosts(costs())) return;
        f_GetTransTreasureRequest(
            offer_->iId, copies,
            f_Answer(&TransmigrationTreasurePage::melted, &TransmigrationTreasurePage::refused));
    }
    void melted() {
        f_ShowGrowth(f_GetObject("Icon"), Growth::TreasureRefined, 0);
        source_ = 0;
        // The copies that went in may have been the last that were enough for an offer, so the red
        // point is worked out anew.
        f_CheckTransTreasureRedPoint();
        f_Show();
        f_OpenPage(GainAwardParam{{{EM_ResourceType::TreasureFragment, offer_->iId, 1}}});
    }
    void refused(int result) {
        // The source stays chosen after a refusal, unless f_Show finds that it no longer
        // qualifies.
        Ui_Trip(f_GetFailure(result, tr(kRefused)));
        f_Show();
    }

    RowRef<TransmigrationTreasureDT> offer_ = nullptr;
    int source_ = 0;  // the template of what goes in
};

const PageOf<TransmigrationTreasurePage> page(UIPageName::TransmigrationTreasurePage);
}  // namespace
