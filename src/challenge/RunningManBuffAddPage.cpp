/*
 * Two pages about the bonuses that the climb's stars buy. The first lays out the options of one
 * passed chapter: a tap on an option merely marks it and redraws, and the button or the mask then
 * sends the marked one through the pool. Once the server has agreed, the page closes and calls the
 * handler it was opened with, which lets the climb go on. The second page lists what the bonuses
 * bought so far add up to.
 */
#include "challenge/PageNames.h"
#include "challenge/RunningManParams.h"
#include "challenge/RunningManPool.h"
#include "core/ui/StatSteps.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "tables/ChallengeTables.h"

namespace {
constexpr int kNotEnoughStars = 851, kChoose = 852, kBought = 853;

// Lets the player choose what the stars of a passed chapter buy him. There is no way around that.
class RunningManBuffAddPage : public PageWith<RunningManBuffAddPageParam> {
    void f_CustomAwake() override {
        f_RegClickEvent(
            {{"BtnChallenge", &RunningManBuffAddPage::buy}, {"CloseMask", &RunningManBuffAddPage::buy}});
    }
    void f_RegEvent() override { chosen_ = 0; }
    void f_Ask() override {
        if (f_AsksAgain()) f_Close();  // he may have chosen; otherwise the climb offers it again
    }
    void f_Show() override {
        f_SetText("StarNumLabel", fmt::format("Sao chưa dùng: {}", pool_.m_iLeftStarNum()));
        f_Fill("Buffs", f_Param().m_PoolDt->m_Buff, &RunningManBuffAddPage::showBuff);
        f_SetWhyNot("BtnChallenge", chosen_ ? "" : tr(kChoose));
        const auto owned = pool_.m_BuffPropertyList();
        f_SetActive("NullProperty", owned.empty());
        f_SetActive("ItemGrid", !owned.empty());
        f_Fill("ItemGrid", owned, f_ShowBonus);
    }
    void showBuff(UIPart& cell, int buff, int number) {
        const auto row = tables::m_RunningManBuffSC.f_GetSC(buff);
        if (!row) return;
        // The option counts from 1 and sets the price too: the second cell has number 1, so it is
        // option 2 and costs twice kBuffCost. chosen_ and the request to the server use the same
        // count, which leaves 0 free for "none".
        const int option = number + 1, cost = option * RunningManPool::kBuffCost;
        cell.f_Set("Plate", "checked", option == chosen_);
        cell.f_SetText("Name", f_GetProName(row->iAttrId));
        cell.f_SetText("Value",
                       "+" + f_GetPercentagePro(row->iAttrId, row->iValue[static_cast<std::size_t>(number)]));
        cell.f_SetText("Cost", f_GetEnoughText(pool_.m_iLeftStarNum() >= cost, fmt::format("{} sao", cost)));
        cell.f_RegClickEvent("Plate", &RunningManBuffAddPage::choose, option);
    }
    void choose(int option) {
        // An option that is too dear can still be tapped, but it is turned down before chosen_
        // changes, so an earlier choice stays marked.
        if (pool_.m_iLeftStarNum() < option * RunningManPool::kBuffCost) return Ui_Trip(tr(kNotEnoughStars));
        chosen_ = option;
        f_Show();
    }
    void buy() {
        if (!chosen_) return Ui_Trip(tr(kChoose));
        pool_.f_RunningManBuff(f_Param().m_PoolDt->iId, chosen_, f_Answer(&RunningManBuffAddPage::bought));
    }
    // Closes before the handler runs, since that handler may open the next page, even this one
    // again for another chapter.
    void bought() {
        Ui_Trip(tr(kBought));
        f_Close();
        f_Param().m_FinishHandle();
    }

    RunningManPool& pool_ = *DataPool::m_RunningManPool;
    int chosen_ = 0;  // 0: none yet
};

// All bonuses of this climb.
class RunningManAttrPlusPage : public UIFramwork {
    void f_Show() override {
        // The pool builds this list anew on each call, so entries can be dropped here without
        // touching what is owned.
        auto owned = DataPool::m_RunningManPool->m_BuffPropertyList();
        std::erase_if(owned, [](const PropertyBonus& bonus) { return bonus.iPro <= 0; });
        f_Fill("Grid", owned, f_ShowBonus);
    }
};

const PageOf<RunningManBuffAddPage> page(RunningManBuffAddPageParam::page);
const PageOf<RunningManAttrPlusPage> attrPlusPage(UIPageName::RunningManAttrPlusPage);
}  // namespace
