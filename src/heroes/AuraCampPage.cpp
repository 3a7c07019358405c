/*
 * Shows for each camp how many heroes of the lineup belong to it, what that number gives now and
 * what one more would give. The count itself is the level of the aura, and f_GetAuraProperty turns
 * camp and level into properties.
 */
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "heroes/PageNames.h"
#include "heroes/RolePropertyTools.h"
#include "heroes/TeamPool.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kMostHeroes = 5;

// What the lineup gains by heroes of the same camp.
class AuraCampPage : public UIFramwork {
    void f_CustomAwake() override { f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR); }
    void f_Show() override {
        f_Fill("Camps", std::vector<int>{eCardWei, eCardShu, eCardWu, eCardGroupHero},
               &AuraCampPage::showCamp);
    }

    void showCamp(UIPart& cell, int camp) {
        // A copy of the list, so removing the other camps' heroes leaves the lineup itself alone.
        auto heroes = DataPool::m_TeamPool->f_GetHeroes();
        std::erase_if(heroes, [=](const CardPoolDT* hero) {
            // Heroes without a table row go too, which lets showHero use m_CardDT() unchecked.
            return !hero->m_CardDT() || hero->m_CardDT()->iCardCamp != camp;
        });
        const int level = static_cast<int>(heroes.size());
        cell.f_SetSprite("Icon", f_GetCampSprite(camp));
        cell.f_SetText("Name", f_GetCardCamp(camp));
        cell.f_SetText("Level", fmt::format("{}/{} tướng", level, kMostHeroes));
        cell.f_Fill("Heroes", heroes, &AuraCampPage::showHero);
        const auto now = f_GetProText(f_GetAuraProperty(camp, level));
        cell.f_SetText("Now", now.empty() ? "Chưa kích hoạt" : now);
        // With three heroes it shows the bonus for four; at five no further level is looked up.
        cell.f_SetText("Next", level < kMostHeroes
                                   ? "Cấp sau: " + f_GetProText(f_GetAuraProperty(camp, level + 1))
                                   : "Đã đạt cấp cao nhất");
    }
    void showHero(UIPart& cell, const CardPoolDT& hero) {
        cell.f_SetSprite("Icon", f_GetLook(hero).icon);
        cell.f_Set("Icon", "quality", hero.m_CardDT()->iImportant);
    }
};

const PageOf<AuraCampPage> page(UIPageName::AuraCampPage);
}  // namespace
