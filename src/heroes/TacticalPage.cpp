/*
 * Shows the kinds of tactics beside the heroes of the lineup, and lets the player learn the next
 * tactic or give a hero a kind. Everything is drawn by f_Show from the tactic learned last, which
 * the pool holds, and from hero_, the hero chosen on the page. study and use send requests whose
 * answers lead to showGrown, which draws once more with the changed tactic or hero shining.
 */
#include <map>

#include "core/data/GameConst.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "heroes/CardPool.h"
#include "heroes/PageNames.h"
#include "heroes/RolePropertyTools.h"
#include "heroes/TariningAndTacticalPool.h"
#include "heroes/TeamPool.h"
#include "tables/HeroTables.h"
#include "toolkit/GetWayPageParam.h"
#include "toolkit/Growth.h"
#include "toolkit/RoleLook.h"

namespace {
std::string bonusOf(const TacticalDT& tactic) { return f_GetProText(RoleProperty() += tactic.property); }
std::string nameOf(const TacticalDT& tactic) {
    // The level is not in the table but is the row's rank within its kind: if a kind has the ids
    // 3, 13 and 23, then 13 is level 2.
    const auto level = std::ranges::count_if(tables::m_TacticalSC.f_GetAll(), [&](const auto& each) {
        return each.iSkillType == tactic.iSkillType && each.iId <= tactic.iId;
    });
    return fmt::format("{} cấp {}", tactic.szSkillName, level);
}

// Each hero of the lineup uses one kind of tactics, and gains by its highest learned level.
class TacticalPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnStudy", &TacticalPage::study);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
        f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
    }
    void f_RegEvent() override {
        const auto* role = DataPool::m_CardPool->mRolePoolDt();
        // Begins with the player's own role; 0 stands for no hero.
        hero_ = role ? std::int64_t{role->iId} : 0;
    }
    void f_Ask() override {
        DataPool::m_TariningAndTacticalPool->f_TacticalSendInfo(f_Told(&TacticalPage::f_Show));
    }
    void choose(std::int64_t hero) {
        hero_ = hero;
        f_Show();
    }

    static i32 learned() { return DataPool::m_TariningAndTacticalPool->TacticalInfo_maxFormatId(); }
    // The highest learned one of a kind, or null.
    static RowRef<TacticalDT> highest(int kind) {
        // Later matches replace earlier ones, so the table has to be in ascending order of ids for
        // the last to be the highest.
        RowRef<TacticalDT> highest = nullptr;
        for (const auto& tactic : tables::m_TacticalSC.f_GetAll())
            if (tactic.iSkillType == kind && tactic.iId <= learned()) highest = &tactic;
        return highest;
    }

    void f_Show() override {
        // Until the server has told, learned() gives 0, and every tactic would look as if it were
        // not learned.
        if (!DataPool::m_TariningAndTacticalPool->f_IsTacticKnown()) return;
        std::map<int, RowRef<TacticalDT>> kinds;  // with the first of each
        // emplace leaves a kind alone once it is there, so the first row stays. The map also puts
        // the kinds in order of their numbers.
        for (const auto& tactic : tables::m_TacticalSC.f_GetAll()) kinds.emplace(tactic.iSkillType, &tactic);
        std::vector<RowRef<TacticalDT>> firsts;
        for (const auto& [kind, first] : kinds) firsts.push_back(first);
        f_Fill("Kinds", firsts, &TacticalPage::showKind);
        f_Fill("Heroes", DataPool::m_TeamPool->f_GetHeroes(), &TacticalPage::showHero);

        // All kinds share one line of ids, so after 37 comes 38, whatever its kind. At the end of
        // the table there is no next one; the lists above are drawn even then.
        const auto next = tables::m_TacticalSC.f_GetSC(learned() + 1);
        for (const auto* widget : {"Price", "BtnStudy", "NextBonus"}) f_SetActive(widget, next != nullptr);
        f_SetText("NextName", next ? nameOf(*next) : "Đã học hết");
        if (!next) return;
        const int held = f_GetGoodNum(EM_ResourceType::Good, GameConst::TacticsBook);
        f_SetText("NextBonus", bonusOf(*next));
        f_SetResource("Cost", {EM_ResourceType::Good, GameConst::TacticsBook, 0});
        f_SetText("Held", f_GetEnoughText(held >= next->iNeedConsume,
                                          fmt::format("{}/{}", held, next->iNeedConsume)));
        // No reason is given here, for study leads a player with too few books to the page that
        // tells where to get them.
        f_SetWhyNot("BtnStudy", "", held >= next->iNeedConsume);
        f_SetReddot("BtnStudy", held >= next->iNeedConsume);
    }
    void showKind(UIPart& cell, const TacticalDT& first) {
        // Null while nothing of this kind is learned. The cell then falls back on the first row
        // for its name, turns grey and offers no button.
        const auto tactic = highest(first.iSkillType);
        const auto* hero = DataPool::m_CardPool->f_GetForId(hero_);
        const bool isUsed = tactic && hero && hero->m_TacticalId == first.iSkillType;
        cell.f_SetSprite("Icon", fmt::format("Tactical_{}", first.iSkillType));
        cell.f_Set("Icon", "grey", !tactic);
        cell.f_SetText("Name", tactic ? nameOf(*tactic) : std::string(first.szSkillName));
        cell.f_SetText("Bonus", tactic ? bonusOf(*tactic) : "Chưa học");
        cell.f_SetActive("BtnUse", tactic && !isUsed);
        cell.f_SetActive("InUse", isUsed);
        cell.f_RegClickEvent("BtnUse", &TacticalPage::use, first.iSkillType);
        // After study, grown_ holds a tactic's id and is compared here; after use it holds a
        // hero's id, which showHero looks for. 0 means that nothing shines.
        if (grown_ && tactic && grown_ == tactic->iId)
            f_ShowGrowth(cell.f_GetObject("Icon"), Growth::Tactics);
    }
    void showHero(UIPart& cell, const CardPoolDT& hero) {
        const auto tactic = highest(hero.m_TacticalId);
        cell.f_Set("Plate", "checked", hero.iId == hero_);
        cell.f_SetRole("Model", f_GetLook(hero));
        cell.f_Set("Model", "quality", hero.m_CardDT() ? hero.m_CardDT()->iImportant : 1);
        cell.f_SetText("Tactic", tactic ? tactic->szSkillName : "Chưa chọn");
        cell.f_RegClickEvent(&TacticalPage::choose, std::int64_t{hero.iId});
        if (grown_ == hero.iId) f_ShowGrowth(cell.f_GetObject("Model"), Growth::Tactics, 0);
    }

    void study() {
        // Without the server's word the next tactic would be reckoned from 0, so the page asks
        // again instead.
        if (!DataPool::m_TariningAndTacticalPool->f_IsTacticKnown()) return f_AskAgain();
        const auto next = tables::m_TacticalSC.f_GetSC(learned() + 1);
        if (next && f_GetGoodNum(EM_ResourceType::Good, GameConst::TacticsBook) < next->iNeedConsume)
            return f_OpenPage(GetWayPageParam{EM_ResourceType::Good, GameConst::TacticsBook});
        // The id is worked out now, before the server's news raises learned(); reckoned afterwards
        // it would be one too high.
        DataPool::m_TariningAndTacticalPool->f_TacticalStudy(
            f_Answer(&TacticalPage::showGrown, std::int64_t{learned() + 1}));
    }
    void use(int kind) {
        DataPool::m_TariningAndTacticalPool->f_TacticalUse(hero_, kind,
                                                           f_Answer(&TacticalPage::showGrown, hero_));
    }
    void showGrown(std::int64_t what) {
        // Set for a single drawing and cleared at once, or each later redraw would play the effect
        // again.
        grown_ = what;
        f_Show();
        grown_ = 0;
    }

    std::int64_t hero_ = 0;   // for whom the player chooses
    std::int64_t grown_ = 0;  // the hero or the tactic that is to shine
};

const PageOf<TacticalPage> page(UIPageName::TacticalPage);
}  // namespace
