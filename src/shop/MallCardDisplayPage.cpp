#include <algorithm>

#include "core/data/Quality.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "engine/Effect.h"
#include "shop/MallCardDisplayParam.h"
#include "tables/HeroTables.h"
#include "tables/SCPool.h"
#include "tables/SkillTables.h"
#include "toolkit/RoleLook.h"

namespace {
// Presents a hero whom the player has just got.
class MallCardDisplayPage : public PageWith<MallCardDisplayParam> {
    void f_CustomAwake() override { f_RegClickEvent("Texture_BG", &MallCardDisplayPage::leave); }
    void f_RegEvent() override {
        AudioManager::GetInstance().f_PlayAudioEffect("TenRaffle");
        const auto light = f_GetObject("Light");
        for (const auto& old : light->children()) old->destroy();
        Effect::create(sky(), light);
        f_After(0.55F, &MallCardDisplayPage::land);
    }
    void land() { Effect::create("kapai_kpjj_02", f_GetObject("Light"), {}, 3, 1.3); }
    // It has the colour of his quality, and so have the petals in it.
    std::string sky() const {
        const auto hero = tables().m_CardSC.f_GetSC(f_Param().card);
        return fmt::format("glory{}", std::clamp(hero ? hero->iImportant : EM_Important::Red,
                                                 EM_Important::Oragen, EM_Important::Gold));
    }
    void f_Show() override {
        const auto hero = tables().m_CardSC.f_GetSC(f_Param().card);
        if (!hero) return;
        f_SetText("Label_Name", hero->szName);
        f_SetText("Label_CardDesc", hero->szCardDesc);
        f_SetText("Sprite_Camp", f_GetCardCamp(hero->iCardCamp));
        f_SetSprite("Standard", fmt::format("Standard_{}", hero->iCardCamp));
        f_SetText("Label_CardFightType", f_GetCardFightType(hero->iCardFightType));
        const auto skill = tables().m_MagicSC.m_aMagicDT(*hero)[1];
        f_SetText("Label_Skill", skill ? fmt::format("[star]{}[-]  {}", skill->szName, skill->szReadme) : "");
        f_SetRole("Model", f_GetLookByCardId(hero->iId));
        f_Set("Model", "quality", hero->iImportant);
        f_SetSprite("Texture_BG", sky());
    }
    void leave() {
        const auto onClose = f_Param().onClose;
        f_Back();
        onClose();
    }
};

const PageOf<MallCardDisplayPage> page(MallCardDisplayParam::page);
}  // namespace
