#include <algorithm>
#include <functional>
#include <utility>

#include "core/data/AwardTexts.h"
#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "dungeon/GuidancePool.h"
#include "engine/Movement.h"
#include "look/Effect.h"

namespace {
// Shows the player what he has just got: one thing after the other, and what is rare first and alone. A touch
// brings all that is still to come, and the next one closes it.
class GainAwardShowPage : public PageWith<GainAwardParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"MaskClose", &GainAwardShowPage::take},
                         {"BtnClose", &GainAwardShowPage::take},
                         {"BtnNext", &GainAwardShowPage::takeNext}});
    }
    void take() { isThrough() ? close() : bringAll(); }
    void close() {
        f_Close();
        DataPool::m_GuidancePool->f_ChangeGuidanceType(eGuidance_GetAward);
    }
    void takeNext() {
        if (!isThrough()) return bringAll();
        const auto next = f_Param().takeNext;
        close();
        next();
    }
    void f_RegEvent() override {
        isNew_ = true;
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
        std::ranges::stable_sort(awards, std::greater(), rarity);
        constexpr std::ptrdiff_t kMostLarge = 5;
        const auto common = awards.begin() + std::min(std::ranges::count_if(awards, rarity), kMostLarge);
        rare_ = static_cast<std::size_t>(common - awards.begin());
        parts_ = rare_ + (common != awards.end());
        f_Fill("RareItemGrid", AwardList(awards.begin(), common), &GainAwardShowPage::showRare);
        f_SetResources("CommonItemGrid", {common, awards.end()});
        // What comes alone may come in thousands.
        const bool isSum = awards.size() == 1 && awards[0].mResourceNum > 1 && !rarity(awards[0]);
        f_SetText("Sum", isSum ? "+" + dotted(awards[0].mResourceNum) : "");
        if (isSum) f_Set("CommonItemGrid/0/Icon", "count", "");
        f_SetActive("BtnNext", static_cast<bool>(f_Param().takeNext));
        if (std::exchange(isNew_, false)) begin();
    }
    void showRare(UIPart& cell, const ResourceCommonDT& award) {
        cell.f_SetResource("Icon", award);
        if (award.mResourceNum == 1) cell.f_Set("Icon", "count", "");
    }
    // 0 for what is common.
    static int rarity(const ResourceCommonDT& award) {
        const bool isRare =
            award.mResourceType != EM_ResourceType::Money && award.mImportant >= EM_Important::Red;
        return isRare ? award.mImportant : 0;
    }
    void begin() {
        for (const auto& cell : f_GetObject("RareItemGrid")->children()) cell->find("Icon")->setScale(kSmall);
        for (const auto* part : {"Common", "Sum"}) f_GetObject(part)->setAlpha(0);
        shown_ = 0;
        next_ = f_After(0.15F, &GainAwardShowPage::appear);
    }
    void appear() {
        showNext();
        if (!isThrough()) next_ = f_After(0.5F, &GainAwardShowPage::appear);
    }
    bool isThrough() const { return shown_ >= parts_; }
    void bringAll() {
        zqTimeEvent::GetInstance().f_UnRegEvent(next_);
        while (!isThrough()) showNext();
        SceneObject::noteEffect();
    }
    void showNext() {
        const std::size_t part = shown_++;
        part < rare_ ? popUp(f_GetObject(fmt::format("RareItemGrid/{}/Icon", part))) : showCommon();
    }
    static void popUp(const Ref<SceneObject>& icon) {
        AudioManager::GetInstance().f_PlayAudioEffect("Gain_Orange");
        Effect::create("zhandoushengli_wupin_01", icon, {}, 2, 1);
        Movement::scale(*icon, kSmall, 1, {.seconds = 0.35, .curve = Curve::Overshoot});
    }
    void showCommon() {
        for (const auto* part : {"Common", "Sum"}) Movement::alpha(*f_GetObject(part), 0, 1);
        double delay = 0;
        for (const auto& cell : f_GetObject("CommonItemGrid")->children()) {
            if (!cell->active()) continue;  // of earlier gains
            Movement::number(*cell, 0, 1,
                             Callback<double>(cell.get(), [cell](double out) { cell->set("out", out); }),
                             {.seconds = 0.45, .curve = Curve::Overshoot, .delay = delay += 0.02});
        }
    }

    static constexpr double kSmall = 0.01;  // but there for who touches it already
    bool isNew_ = false;
    std::size_t rare_ = 0, parts_ = 0;  // each of them is a part, and all that is common the last one
    std::size_t shown_ = 0;             // parts
    int next_ = 0;                      // the timer of the next one
};

const PageOf<GainAwardShowPage> page(GainAwardParam::page, UIPlace::AboveAll);
}  // namespace
