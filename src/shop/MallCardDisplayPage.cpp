#include <algorithm>

#include "core/data/Quality.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "look/Effect.h"
#include "shop/MallCardDisplayParam.h"
#include "tables/HeroTables.h"
#include "tables/SkillTables.h"
#include "toolkit/RoleLook.h"

namespace {
// Presents a hero whom the player has just got. A touch brings him at once, and the next one leads on.
class MallCardDisplayPage : public PageWith<MallCardDisplayParam> {
    void f_CustomAwake() override { f_RegClickEvent("Texture_BG", &MallCardDisplayPage::leadOn); }
    void f_RegEvent() override {
        f_Show();
        begin(false);
        const auto light = f_GetObject("Light");
        for (const auto& old : light->children()) old->destroyNow();
        Effect::create(sky(), light);
        if (!isGreat()) return fall();
        Effect::create("thunder/field", light, {}, 1.25, 1.2);
        sound("Omen");
        next_ = f_After(0.65F, &MallCardDisplayPage::fall);
    }
    void begin(bool isHurried) {
        isFalling_ = isThere_ = false;
        f_SetActive("Scene", false);
        f_Set("Scene", "hurried", isHurried);
        f_SetActive("Scene", true);
    }
    void fall() {
        isFalling_ = true;
        sound("TenRaffle");
        next_ = f_After(0.55F, &MallCardDisplayPage::land);
    }
    void land() {
        isThere_ = true;
        const auto light = f_GetObject("Light");
        Effect::create("kapai_kpjj_02", light, {}, 3, 1.3);
        if (isGreat()) Effect::create("guard", light, {}, 3.5, 1);
    }
    void leadOn() {
        if (isThere_) return leave();
        zqTimeEvent::GetInstance().f_UnRegEvent(next_);
        if (!isFalling_) sound("TenRaffle");
        begin(true);
        land();
        SceneObject::noteEffect();
    }
    void sound(const char* name) { AudioManager::GetInstance().f_PlayAudioEffect(name); }
    bool isGreat() const { return f_GetObject("Model")->number("quality") >= EM_Important::Red; }
    // It has the colour of his quality, and so have the petals in it.
    std::string sky() const {
        const auto hero = tables::m_CardSC.f_GetSC(f_Param().card);
        return fmt::format("glory{}", std::clamp(hero ? hero->iImportant : EM_Important::Red,
                                                 EM_Important::Oragen, EM_Important::Gold));
    }
    void f_Show() override {
        const auto hero = tables::m_CardSC.f_GetSC(f_Param().card);
        if (!hero) return;
        f_SetText("Label_Name", hero->szName);
        f_SetText("Label_CardDesc", hero->szCardDesc);
        f_SetText("Sprite_Camp", f_GetCardCamp(hero->iCardCamp));
        f_SetSprite("Standard", fmt::format("Standard_{}", hero->iCardCamp));
        f_SetText("Label_CardFightType", f_GetCardFightType(hero->iCardFightType));
        const auto skill = tables::m_MagicSC.m_aMagicDT(*hero)[1];
        f_SetText("Label_Skill", skill ? fmt::format("[star]{}[-]  {}", skill->szName, skill->szReadme) : "");
        f_SetRole("Model", f_GetLookByCardId(hero->iId));
        f_Set("Model", "quality", hero->iImportant);
        f_SetSprite("Texture_BG", sky());
    }
    void leave() {
        const auto onClose = f_Param().onClose;
        f_Close();
        onClose();
    }

    bool isFalling_ = false, isThere_ = false;
    int next_ = 0;  // the timer of what comes next
};

const PageOf<MallCardDisplayPage> page(MallCardDisplayParam::page);
}  // namespace
