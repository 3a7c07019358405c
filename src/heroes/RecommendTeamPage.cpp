/*
 * Shows recommended lineups for one camp at a time. A tab sets camp_ and draws again; f_Show picks
 * the rows of that camp, showTeam fills each of them, and showHero each hero within, whose click
 * opens his card box.
 */
#include "core/data/GameConst.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"
#include "heroes/CardBox.h"
#include "heroes/CardPool.h"
#include "heroes/PageNames.h"
#include "tables/HeroTables.h"
#include "toolkit/RoleLook.h"

namespace {
// Lineups that go well together, by camp. Whom the player has stands there in colour.
class RecommendTeamPage : public UIFramwork {
    void f_CustomAwake() override {
        // Relies on consecutive camp numbers and on tabs that are named after them.
        for (int camp = eCardWei; camp <= eCardGroupHero; ++camp)
            f_RegClickEvent("TabCamp" + std::to_string(camp), &RecommendTeamPage::choose, camp);
    }
    void f_RegEvent() override { camp_ = eCardWei; }
    void choose(int camp) {
        camp_ = camp;
        f_Show();
        // Comes after f_Show, so that the newly filled list starts at its top.
        f_GetObject("List")->scrollTo(0);
    }

    void f_Show() override {
        f_Set("TabCamp" + std::to_string(camp_), "checked", true);
        std::vector<RowRef<RecommendTeamDT>> teams;
        for (const auto& team : tables::m_RecommendTeamSC.f_GetAll())
            if (team.iCardCamp == camp_) teams.push_back(&team);
        f_Fill("List", teams, &RecommendTeamPage::showTeam);
    }
    void showTeam(UIPart& cell, const RecommendTeamDT& team) {
        cell.f_SetText("Name", team.szName);
        cell.f_SetText("Desc", team.szDesc);
        // The first is the player, as he is now.
        auto heroes = team.iPos;
        // Changes a copy, not the table. Without a role the table's own card stays first.
        if (const auto* role = DataPool::m_CardPool->mRolePoolDt()) heroes[0] = role->m_iTempleteId;
        cell.f_Fill("Heroes", heroes, &RecommendTeamPage::showHero);
    }
    void showHero(UIPart& cell, int card, int place) {
        const ResourceCommonDT hero(EM_ResourceType::Card, card, 1);
        // Place 0 takes the look of the player himself, while quality and name come from the card
        // put there.
        cell.f_SetRole("Model", f_GetLookByCardId(place ? card : GameConst::PlayerRoleId));
        cell.f_Set("Model", "quality", hero.mImportant);
        cell.f_Set("Model", "name", hero.mName);
        cell.f_Set("Model", "grey", DataPool::m_CardPool->f_GetHaveNumByTemplate(card) == 0);
        cell.f_RegClickEvent("Model", &RecommendTeamPage::showProperty, card);
    }
    void showProperty(int card) { f_OpenOver(f_GetCardBox(card, CardBoxOpenType::handbook)); }

    int camp_ = eCardWei;
};

const PageOf<RecommendTeamPage> page(UIPageName::RecommendTeamPage);
}  // namespace
