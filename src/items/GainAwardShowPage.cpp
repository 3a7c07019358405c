#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "dungeon/GuidancePool.h"
#include "engine/Effect.h"
#include "engine/Movement.h"

namespace {
// Shows the player what he has just got.
class GainAwardShowPage : public PageWith<GainAwardParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"MaskClose", &GainAwardShowPage::take}, {"BtnClose", &GainAwardShowPage::take}});
    }
    void take() {
        f_Close();
        DataPool::m_GuidancePool->f_ChangeGuidanceType(eGuidance_GetAward);
    }
    void f_RegEvent() override {
        const auto title = f_GetObject("TexTitle");
        Movement::scale(*title, 0.3, 1, {.seconds = 0.5, .curve = Curve::Overshoot});
        Effect::create("zhandoushengli_star_01", title, {}, 1.5, 1);
        AudioManager::GetInstance().f_PlayAudioEffect("Gain_Whith");
    }
    void f_Show() override {
        AwardList awards;  // the same from several sources is one thing
        for (const auto& award : f_Param().awards) f_MergeAward(awards, award);
        const auto score = f_FindAward(awards, EM_ResourceType::Money, eUserAttr_TaskScore);
        if (score != awards.end()) awards.erase(score);  // the page of the daily tasks shows it
        f_SetResources("CommonItemGrid", awards);
    }
};

const PageOf<GainAwardShowPage> page(GainAwardParam::page);
}  // namespace
