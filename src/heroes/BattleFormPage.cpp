/*
 * Shows the battle formations as chains of stars that are lit strictly in the order of their ids.
 * The progress in the pool is the one measure: a star is lit when its id is not above lastLit(),
 * and the next one has the id after it. All that is drawn follows from lookedAt(), which is either
 * the star that the player has clicked or the next one to be lit. light() checks the price and
 * sends the request, lit() shows the growth and the gains, and celebrate() announces a new quality
 * as soon as the hero has it.
 */
#include "core/data/AwardPool.h"
#include "core/ui/StatSteps.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "dungeon/GuidancePool.h"
#include "heroes/BattleFormPool.h"
#include "heroes/CardPool.h"
#include "heroes/PageNames.h"
#include "heroes/RolePropertyTools.h"
#include "items/GainEquipShowParam.h"
#include "tables/HeroTables.h"
#include "toolkit/GetWayPageParam.h"
#include "toolkit/Growth.h"

namespace {
using Star = BattleFormationsDT;

// Relies on ids without gaps. Null after the last star; with nothing lit yet it is star 1.
RowRef<Star> starAfter(i32 id) { return tables::m_BattleFormationsSC.f_GetSC(id + 1); }
i32 lastLit() { return DataPool::m_BattleFormPool->iDestinyProgress; }

// Keeps the order of the table. The references point into the table itself, nothing is copied.
std::vector<RowRef<Star>> starsOf(int type) {
    std::vector<RowRef<Star>> stars;
    for (const auto& star : tables::m_BattleFormationsSC.f_GetAll())
        if (star.iType == type) stars.push_back(&star);
    return stars;
}

// The battle formations, star by star. The player looks at the one that he is lighting, or at another.
class BattleFormPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnLight", &BattleFormPage::light);
        for (const auto message : {UIMessageDef::UI_UPDATE_USERINFOR, UIMessageDef::UI_UPDATE_MODELINFOR})
            f_ShowOn(message);
    }
    void f_RegEvent() override { promised_ = chosen_ = seenType_ = 0; }
    void f_Ask() override { DataPool::m_BattleFormPool->f_QueryBattleForm(f_Told(&BattleFormPage::f_Show)); }
    void UI_UNHOLD(const Value& oData) override {
        chosen_ = seenType_ = 0;  // he goes on where he was
        UIFramwork::UI_UNHOLD(oData);
    }
    void choose(int star) {
        // A click on the next star stores 0 and not its id, so that the page keeps following the
        // progress. With 7 lit, choosing 8 stores 0, and once 8 is lit the page moves on to 9; an
        // id of 8 would hold it there.
        chosen_ = star == lastLit() + 1 ? 0 : star;
        f_Show();
    }
    // His choice comes first, then the next star, and when all are lit the last one. With 7 lit
    // that is 8, or 7 if the table ends there.
    int lookedAt() const { return chosen_ ? chosen_ : starAfter(lastLit()) ? lastLit() + 1 : lastLit(); }

    void f_Show() override {
        const auto chosen = tables::m_BattleFormationsSC.f_GetSC(lookedAt());
        // Has to stay ahead of the filling below, because showType dereferences the same row
        // without a check.
        if (!chosen) return;
        std::vector<RowRef<Star>> firsts;
        // Takes a star whenever the type differs from the one before, so the stars of a formation
        // must stand together in the table; otherwise it would be listed twice.
        for (const auto& star : tables::m_BattleFormationsSC.f_GetAll())
            if (firsts.empty() || firsts.back()->iType != star.iType) firsts.push_back(&star);
        f_Fill("Types", firsts, &BattleFormPage::showType);
        // Leads him to the formation only when he hasn't chosen a star and the formation has
        // changed since the last time; other redraws leave the list where he put it. The formation
        // at position 5 scrolls to 3, which keeps two earlier ones in view.
        if (!chosen_ && std::exchange(seenType_, chosen->iType) != chosen->iType)
            f_GetObject("Types")->scrollTo(
                static_cast<int>(std::ranges::find(firsts, chosen->iType, &Star::iType) - firsts.begin()) -
                2);

        const auto stars = starsOf(chosen->iType);
        f_Set("Sky", "stars", static_cast<int>(stars.size()));
        f_SetSprite("Sky", chosen->szIconID);
        for (std::size_t i = 0; i < stars.size(); ++i) showStar("Star" + std::to_string(i + 1), *stars[i]);

        std::vector<PropertyBonus> sum;
        const auto bonus = f_GetDestinyAddProperty(lastLit());
        // Goes through the property ids from 1 up to but not including End, and leaves out those
        // without a bonus.
        for (int id = 1; id < RoleProperty::End; ++id)
            if (const auto value = bonus.f_GetProperty(id)) sum.push_back({id, static_cast<int>(value)});
        f_Fill("Sum", sum, f_ShowBonus);
        showChosen(*chosen);
        celebrate();
    }
    void showType(UIPart& cell, const Star& first) {
        const auto stars = starsOf(first.iType);
        // With the stars 9 to 16 in a formation and 11 as the last one lit, this counts 3 and the
        // text reads "3/8 sao".
        const auto lit =
            std::ranges::count_if(stars, [](RowRef<Star> star) { return star->iId <= lastLit(); });
        cell.f_Set("Plate", "checked",
                   first.iType == tables::m_BattleFormationsSC.f_GetSC(lookedAt())->iType);
        cell.f_SetSprite("Icon", first.szIconID);
        cell.f_SetText("Name", first.szTypeName);
        cell.f_SetText("Count", fmt::format("{}/{} sao", lit, stars.size()));
        // Looks at the first star of the formation, by way of choose(), so the next star is
        // treated here as it is in the sky.
        cell.f_RegClickEvent(&BattleFormPage::choose, first.iId);
    }
    void showStar(const std::string& widget, const Star& star) {
        f_Set(widget, "lit", star.iId <= lastLit());
        f_Set(widget, "next", star.iId == lastLit() + 1);
        f_Set(widget, "checked", star.iId == lookedAt());
        f_SetText(widget, star.iPosition);
        f_RegClickEvent(widget, &BattleFormPage::choose, star.iId);
    }
    void showChosen(const Star& star) {
        const bool isNext = star.iId == lastLit() + 1;
        f_SetText("StarName", fmt::format("{} · Sao {}", star.szTypeName, star.iPosition));
        f_SetText("StarDesc", star.szDescribe);
        // The price is shown for any star not yet lit, but the button only for the next one, as
        // light() can light no other.
        f_SetActive("Price", star.iId > lastLit());
        f_SetResource("Cost", {EM_ResourceType::Good, star.iActivePorpID, 0});
        const int held = f_GetGoodNum(EM_ResourceType::Good, star.iActivePorpID);
        f_SetText("Held", f_GetEnoughText(held >= star.iActivePorpCount,
                                          fmt::format("{}/{}", held, star.iActivePorpCount)));
        f_SetActive("BtnLight", isNext);
        f_SetWhyNot("BtnLight", "", held >= star.iActivePorpCount);
        f_SetReddot("BtnLight", isNext && held >= star.iActivePorpCount);
    }

    void light() {
        const auto star = starAfter(lastLit());
        if (!star) return;
        // When he has too few of the goods nothing is sent; he is led to the page for getting
        // more.
        if (f_GetGoodNum(EM_ResourceType::Good, star->iActivePorpID) < star->iActivePorpCount)
            return f_OpenPage(GetWayPageParam{EM_ResourceType::Good, star->iActivePorpID});
        // The id travels with the request, since lastLit() may have moved on by the time the
        // answer comes.
        DataPool::m_BattleFormPool->f_BattleForm(f_Answer(&BattleFormPage::lit, star->iId));
    }
    void lit(int id) {
        DataPool::m_GuidancePool->m_OtherSave = true;
        const auto& star = *tables::m_BattleFormationsSC.f_GetSC(id);
        // Finds the widget by iPosition, whereas f_Show numbers the stars by their place in the
        // formation; the two have to agree.
        f_ShowGrowth(f_GetObject("Star" + std::to_string(star.iPosition)), Growth::Formation, 0);
        if (star.iPropID || star.iDropID) DataPool::m_AwardPool->f_ShowGains();
        // 0 when the star brings no new quality, and celebrate() then does nothing.
        promised_ = star.iRoleQuality;
        celebrate();
    }
    // The player himself becomes a better hero, perhaps after the answer.
    void celebrate() {
        const auto* role = DataPool::m_CardPool->mRolePoolDt();
        // The hero's data may arrive after the answer. Until his quality equals the promised one
        // nothing happens, and f_Show tries again at each redraw.
        if (!promised_ || !role || !role->m_CardDT() || role->m_CardDT()->iImportant != promised_) return;
        // Cleared before the page opens, so that a later redraw doesn't announce the same quality
        // twice.
        promised_ = 0;
        f_OpenOver(GainEquipShowParam{.ids = {role->m_iTempleteId}});
    }

    int chosen_ = 0;    // the star that he looks at; 0 is the next one to be lit
    int seenType_ = 0;  // the formation that the page has led him to
    int promised_ = 0;  // the quality that he gets
};

const PageOf<BattleFormPage> page(UIPageName::BattleFormPage);
}  // namespace
