/*
 * Runs the result page of a fight: the stars and awards come by timers, and a touch brings at once
 * what is still missing. Derived pages call f_ShowResult and f_ShowGains, possibly more than once
 * as news arrive. The counters shownStars_ and lit_ record what has been played, so a late timer
 * or a repeated call finds it done and doesn't play it again. Both goOn and getStronger close the
 * page and change to the main scene.
 */
#include "toolkit/FinishPage.h"

#include <algorithm>
#include <array>

#include "battle/PageNames.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "core/util/FormulaTools.h"
#include "core/util/GameTools.h"
#include "engine/Movement.h"
#include "heroes/ShopLotteryPool.h"
#include "heroes/TeamRedPoint.h"
#include "items/ChooseAwardParam.h"
#include "look/Effect.h"

namespace {
constexpr float kBetween = 0.3F;  // seconds from star to star
constexpr int kTimeOut = 2254;
}  // namespace

void FinishPage::f_CustomAwake() {
    f_RegClickEvent({{"MaskClose", &FinishPage::leadOn},
                     {"BattleData", UIPageName::BattleDataPag},
                     {"BtnGetMoreCard", &FinishPage::getStronger, GetMoreCard},
                     {"BtnCardIntensify", &FinishPage::getStronger, CardIntensify},
                     {"BtnEquipIntensify", &FinishPage::getStronger, EquipIntensify},
                     {"BtnLineupChange", &FinishPage::getStronger, LineupChange},
                     {"BtnEasierFoes", &FinishPage::getStronger, EasierFoes},
                     {"BtnGetSilver", &FinishPage::getStronger, GetSilver}});
}

void FinishPage::leadOn() {
    // Awards count as there when none were handed over or when showAwards has run, which lifts
    // lit_ from -1. With 3 stars, 1 of them shown, and awards waiting, the first touch shows 2
    // stars and the awards, and the second one leaves.
    const bool areAwardsThere = !awards_ || lit_ >= 0;
    if (shownStars_ == stars_ && areAwardsThere) return f_Leave();
    while (shownStars_ < stars_) showStar();
    if (!areAwardsThere) showAwards();
    SceneObject::noteEffect();
}

void FinishPage::f_Leave() { goOn(); }

void FinishPage::goOn() {
    f_Close();
    f_OpenPage(LoadingParam{EM_Scene::GameMain});
}

// This page stays behind them, for the way on is its own, however long they lie open.
void FinishPage::f_ShowCards(AwardList cards, int won) {
    // The cards come back to goOn and not to f_Leave, or an override of f_Leave that shows cards
    // would show them again.
    f_OpenOver(ChooseAwardParam{std::move(cards), won, f_Later<>(&FinishPage::goOn)});
}

void FinishPage::getStronger(EM_BattleLoseProcess way) {
    f_Close();
    f_ProcessBattleLose(way);
}

void FinishPage::UI_OPEN(const Value& oData) {
    // The state is cleared before the base opens the page, so whatever that call shows starts from
    // nothing, even if the page has been open before.
    isCelebrated_ = false;
    stars_ = shownStars_ = 0;
    awards_.reset();
    lit_ = -1;
    UIFramwork::UI_OPEN(oData);
}

float FinishPage::f_ShowResult(bool isWin, int stars, DefeatMusic defeat) {
    f_SetActive("WinPage", isWin);
    f_SetActive("LosePage", !isWin);
    if (!isWin) showWays();
    // The panels and the ways are set anew on each call, so they follow the news, while the
    // celebration is held back by the flag.
    if (!std::exchange(isCelebrated_, true)) celebrate(isWin, stars, defeat);
    // One interval after the last star: 3 stars appear at 0.3, 0.6 and 0.9 seconds, and this gives
    // 1.2. A derived page can pass that on as the delay of f_ShowGains.
    return isWin ? kBetween * static_cast<float>(stars + 1) : 0;
}

// What he lacks comes first, then what he can do right now.
void FinishPage::showWays() {
    using namespace EM_ReddotMsgType;
    const auto [lineup, heroes, equips, silver] = f_GetWaysToGrow();
    const auto& dots = *DataPool::m_ReddotMessagePool;
    // The order here is the precedence among ways that are equally useful, since the partition is
    // stable. If only heroes and a free card help, BtnCardIntensify comes first, then
    // BtnGetMoreCard, then the others as listed. BtnEasierFoes never helps and so stays last.
    std::array ways{
        std::pair("BtnGetSilver", silver),
        std::pair("BtnLineupChange", lineup),
        std::pair("BtnCardIntensify", heroes),
        std::pair("BtnEquipIntensify", equips),
        std::pair("BtnGetMoreCard", dots.f_GetNum(NorAdmiralFree) + dots.f_GetNum(GenAdmiralFree) > 0),
        std::pair("BtnEasierFoes", false)};
    std::ranges::stable_partition(ways, &std::pair<const char*, bool>::second);
    for (const auto& [button, helps] : ways) {
        f_SetReddot(button, helps);
        f_GetObject(button)->raise();  // which puts it behind those before it
    }
    f_SetActive("BtnGetSilver", silver);
}

void FinishPage::celebrate(bool isWin, int stars, DefeatMusic defeat) {
    if (isWin || defeat != DefeatMusic::None)
        AudioManager::GetInstance().f_PlayAudioMusic(
            isWin ? EM_MusicType::BattleVictory : EM_MusicType::BattleFail,
            !isWin && defeat == DefeatMusic::GoesRound);
    if (!isWin) {
        // Reading the flag also clears it, so the text for running out of time isn't shown again
        // at the next defeat.
        if (std::exchange(RuntimeValues::m_LastFightIsTimeOut, false)) f_SetText("WhyLost", tr(kTimeOut));
        return;
    }
    Effect::create("zhandoushengli_baioti_01", f_GetObject("WinTitleParent"), {}, 2);
    // Has to be set before the timers fire, for showStar stops as soon as shownStars_ has reached
    // it.
    stars_ = stars;
    for (int star = 0; star < stars; ++star)
        f_After(kBetween * static_cast<float>(star + 1), &FinishPage::showStar);
}

void FinishPage::f_ShowGains(int exp, int money, AwardList awards, float after) {
    f_SetText("ExpLabel", "EXP +" + FormulaTools::f_GetExpText(exp));
    f_SetText("MoneyLabel", f_CountToChineseStr(money));
    f_SetText("LvLabel", fmt::format("Cấp {}", DataPool::m_UserData->f_GetProperty(eUserAttr_Level)));
    awards_ = std::move(awards);
    f_After(after, &FinishPage::showAwards);
}

// Needs awards_ to be set: leadOn tests that, and f_ShowGains stores them before it plans this
// call. It may run twice, from a touch and later from the timer. The move of lit_ from -1 to 0
// lights the bar once, and marks the awards as shown even if the list is empty.
void FinishPage::showAwards() {
    f_Set("LvSlider", "value", DataPool::m_UserData->mExpPercent());
    if (lit_ < 0) {
        lit_ = 0;
        Effect::create("zhandoushengli_jingyancao_01", f_GetObject("LvSlider"), {}, 1, 2);
    }
    f_Fill("Awards", *awards_, &FinishPage::showAward);
}

void FinishPage::showAward(UIPart& cell, const ResourceCommonDT& award, int number) {
    cell.f_SetResource("Icon", award);
    // With lit_ at 2, the cells 0 and 1 get their icon without light, and cell 2 flashes and
    // raises lit_ to 3.
    if (number < lit_) return;
    lit_ = number + 1;
    Effect::create("zhandoushengli_wupin_01", cell.f_GetObject("Icon"), {}, 1, 2);
}

void FinishPage::showStar() {
    if (shownStars_ == stars_) return;  // he couldn't wait
    const int number = shownStars_++;
    const auto star = f_GetObject(fmt::format("Star{}", number));
    star->setActive(true);
    Movement::scale(*star, 2.5, 1, {.seconds = 0.25, .curve = Curve::EaseIn});
    Effect::create("zhandoushengli_star_01", star, {}, 1.2, 1);
    AudioManager::GetInstance().f_PlayAudioEffect(fmt::format("Victory{}", number + 1));
    constexpr int kLast = 2;
    // Only the third star, number 2, brings this additional effect.
    if (number == kLast) Effect::create("glory7", f_GetObject("WinTitleParent"), {0, 800}, 1.2);
}
