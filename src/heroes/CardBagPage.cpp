/*
 * Shows the bag of heroes as two panels, one for whole heroes and one for their fragments, which
 * FragmentBagPage builds from the constants in kFragmentKind. The heroes panel sorts the shared
 * card pool each time it is shown and fills one cell per hero from it. A click copies the hero
 * into a CardBox and opens his page over this one.
 */
#include "core/data/AwardPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "heroes/CardBox.h"
#include "heroes/CardFragmentPool.h"
#include "heroes/CardPool.h"
#include "heroes/PageNames.h"
#include "heroes/TeamRedPoint.h"
#include "items/FragmentPanel.h"
#include "toolkit/BagCapacity.h"
#include "toolkit/RoleLook.h"

namespace {
using namespace EM_ReddotMsgType;
constexpr int kHeroes = 211, kAwakened = 212;

// The lineup is asked before the reinforcements, and a hero in neither gets an empty label.
std::string placeOf(const CardPoolDT& hero) {
    const auto& team = *DataPool::m_TeamPool;
    return team.f_GetTeamPoolDTForCard(hero.iId) ? "Ra Trận"
           : team.f_CheckReinforceCard(hero.iId) ? "Viện Quân"
                                                 : "";
}

// All heroes of the player, the strongest first.
class HeroesPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    // CardPool sends this message when a hero it already holds changes, but not when one is added
    // or removed.
    void f_Init() override { f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR); }
    void f_RegEvent() override {
        f_GetObject("CardItemParent")->scrollTo(0);
        // The dot for new heroes is put out here, apart from f_Show, which also runs for mere
        // redraws.
        DataPool::m_ReddotMessagePool->f_MsgSet(CardBagNewGoods, 0);
    }
    void f_Show() override {
        auto& heroes = *DataPool::m_CardPool;
        heroes.f_SortList();
        f_Fill("CardItemParent", heroes.f_GetAll(), &HeroesPanel::showHero);
        f_SetActive("NoHaveCard", heroes.f_Count() == 0);
        f_SetBagCapacity(*this, "BagCapacity", eVip_GeneralBag, heroes.f_Count(), kHeroes);
    }
    void showHero(UIPart& cell, const CardPoolDT& hero) {
        const ResourceCommonDT card(EM_ResourceType::Card, hero.m_iTempleteId, 1);
        // Stars and awakening text stay hidden until the system is open to the player, even if the
        // hero has awakening levels.
        const bool isAwakened = hero.m_iLvAwaken > 0 && f_GetIsOpensystem(EM_SysOpenLevel::CardAwaken);
        cell.f_SetRole("Model", f_GetLook(hero));
        cell.f_Set("Model", "quality", card.mImportant);
        cell.f_SetText("Name", f_GetCardName(hero));
        cell.f_SetText("Level", fmt::format("Cấp {}", int{hero.m_iLv}));
        cell.f_SetText("Quality",
                       hero.uSkyDestinyLv ? fmt::format("Thiên mệnh {}", int{hero.uSkyDestinyLv}) : "");
        cell.f_SetActive("star", isAwakened);
        // Ten awakening levels make a star: level 23 gives 2 stars, and the text below gets 2 and
        // 3. Level 7 gives 0 stars and 7.
        cell.f_Set("star", "value", hero.m_iLvAwaken / 10);
        cell.f_SetText("AwakenLv",
                       isAwakened ? tr(kAwakened, hero.m_iLvAwaken / 10, hero.m_iLvAwaken % 10) : "");
        cell.f_SetText("Tab", placeOf(hero));
        // Only heroes in the lineup can have a dot. The lookup stands first, so
        // f_CheckTeamCardRedPoint isn't run for the others.
        cell.f_SetReddot(
            "", DataPool::m_TeamPool->f_GetTeamPoolDTForCard(hero.iId) && f_CheckTeamCardRedPoint(hero));
        // The cell keeps a pointer to the pool's hero, not a copy; open copies him when clicked.
        cell.f_RegClickEvent(&HeroesPanel::open, &hero);
    }
    void open(const CardPoolDT* hero) { f_OpenOver(CardBox{*hero}); }
};

constexpr FragmentKind kFragmentKind{.fragment = EM_ResourceType::CardFragment,
                                     .whole = EM_ResourceType::Card,
                                     .news = CardFragmentBagNewGoods,
                                     .enough = CardBag_Fragment,
                                     .bag = EM_GetWayToBattle::CardBag,
                                     .title = "Ghép tướng"};

// The player's heroes, and the pieces of those whom he doesn't have yet.
const PageOf<FragmentBagPage<HeroesPanel, CardBagNewGoods, DataPool::m_CardFragmentPool, kFragmentKind>> page(
    UIPageName::CardBagPage);
}  // namespace
