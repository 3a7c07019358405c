#include <algorithm>

#include "core/res/AudioManager.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "shop/MallCardDisplayParam.h"
#include "tables/HeroTables.h"
#include "tables/SCPool.h"
#include "tables/SkillTables.h"
#include "toolkit/RoleLook.h"

namespace {
// Presents a hero whom the player has just got.
class MallCardDisplayPage : public PageWith<MallCardDisplayParam> {
    void f_CustomAwake() override { f_RegClickEvent("Texture_BG", &MallCardDisplayPage::leave); }
    void f_RegEvent() override { AudioManager::GetInstance().f_PlayAudioEffect("TenRaffle"); }
    void f_Show() override {
        const auto hero = tables().m_CardSC.f_GetSC(f_Param().card);
        if (!hero) return;
        std::string name(hero->szName);
        std::ranges::replace(name, ' ', '\n');
        f_SetText("Label_Name", f_GetImporentForName(hero->iImportant, name));
        f_SetText("Label_CardDesc", hero->szCardDesc);
        f_SetText("Sprite_Camp", f_GetCardCamp(hero->iCardCamp));
        f_SetText("Label_CardFightType", f_GetCardFightType(hero->iCardFightType));
        const auto skill = tables().m_MagicSC.m_aMagicDT(*hero)[1];
        f_SetText("Label_Skill",
                  skill ? fmt::format("[goldText]{}[-]  {}", skill->szName, skill->szReadme) : "");
        f_SetRole("Model", f_GetLookByCardId(hero->iId));
        f_Set("Model", "quality", hero->iImportant);
    }
    void leave() {
        const auto onClose = f_Param().onClose;
        f_Back();
        onClose();
    }
};

const PageOf<MallCardDisplayPage> page(MallCardDisplayParam::page);
}  // namespace
