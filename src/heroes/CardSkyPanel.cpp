/*
 * Spends stones on raising a hero's sky destiny and plays the tries back one by one. send keeps
 * the hero as he was in sent_ and asks the pool; hear takes the result and starts a timer, and
 * showNextTry adds one try to before_ at each tick. After the last one the panel returns to the
 * hero in the pool, and shows the success or, in automatic mode, sends again. The answer and the
 * result arrive by separate callbacks, and either may be first.
 */
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "heroes/CardPool.h"
#include "heroes/CardProperty.h"
#include "heroes/RolePropertyTools.h"
#include "items/BaseGoodsPool.h"
#include "look/Effect.h"
#include "tables/HeroTables.h"
#include "tables/SkillTables.h"
#include "toolkit/Costs.h"

namespace {
constexpr int kMostLevels = 13;
constexpr float kBetweenTries = 0.2F;
enum Text { kLevel = 160, kTop = 161, kReached = 164 };

// The row of the level to be reached: level 12 gives row 13, and level 13 gives null, which the
// panel takes for the top.
RowRef<CardSkyDestinyDT> nextSky(int level) {
    return level < kMostLevels ? tables::m_CardSkyDestinySC.f_GetSC(level + 1) : nullptr;
}
int stones() { return DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(eCardSkyPill); }

// A batch takes him half of the way, so that he sees how the odds rise.
int triesFor(const CardPoolDT& hero, const CardSkyDestinyDT& step) {
    // With 800 experience to the end of the last band and 10 for each try, left is 80 and the
    // batch 40. If 60 stones are there and a try takes 2, it shrinks to 30. Past the last band it
    // is still one try.
    constexpr int kMostTries = 100;
    const int left = step.iOnceUp ? (step.aBand.back().iNowExp - hero.uSkyDestinyExp) / step.iOnceUp : 0;
    return std::min(std::clamp(left / 2, 1, kMostTries), step.iGoodsNum ? stones() / step.iGoodsNum : 1);
}

std::string_view oddsAt(const CardSkyDestinyDT& step, int exp) {
    // Each band reaches up to and including its iNowExp, so they must be in rising order. With
    // bands to 100 and 300, 100 is in the first and 101 in the second; beyond the last one its
    // text stays.
    const auto band = std::ranges::find_if(step.aBand, [=](const auto& each) { return exp <= each.iNowExp; });
    return (band == step.aBand.end() ? step.aBand.back() : *band).szProbabilityDesc;
}

// The rates that a level gives, and the skills that grow with it.
std::vector<StatStep> growthOf(const CardPoolDT& hero, const CardPoolDT* next) {
    const auto step = [&](std::string name, const auto& valueOf) {
        return StatStep{std::move(name), valueOf(hero), next ? valueOf(*next) : ""};
    };
    std::vector<StatStep> growth{f_GetCardGrowth(hero, next).front()};
    // The first row of the table decides which rates are listed, for each level alike.
    if (const auto levels = tables::m_SkyDesnitySC.f_GetAll(); !levels.empty())
        for (const auto& [id, _] : levels[0].aSkyDestinyPro)
            growth.push_back(step(f_GetProName(id), [id = id](const CardPoolDT& at) {
                const auto rates = f_CountSkyDesnityForSkyLevel(at.uSkyDestinyLv);
                return f_GetPercentagePro(id, static_cast<int>(rates.f_GetProperty(id)));
            }));
    const auto card = hero.m_CardDT();
    const auto skills = card ? tables::m_MagicSC.m_aMagicDT(*card) : std::array<RowRef<MagicDT>, 4>();
    // Only the first two of the four skills are listed, and empty ones are passed over.
    for (const auto skill : std::span(skills).first(2))
        if (skill)
            growth.push_back(step(std::string(skill->szName),
                                  [](const CardPoolDT& at) { return tr(kLevel, int{at.uSkyDestinyLv}); }));
    return growth;
}
}  // namespace

bool CardSkyPanel::f_IsReady(const CardPoolDT& hero) {
    const auto step = nextSky(hero.uSkyDestinyLv);
    return step && stones() >= step->iGoodsNum;
}

void CardSkyPanel::f_Init() {
    f_RegClickEvent("Sky_SkyBtn", &CardSkyPanel::send);
    f_RegInputEvent("AutoSky", InputEvent::Change, &CardSkyPanel::toggleAuto);
    f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
}

void CardSkyPanel::f_RegEvent() {
    before_.reset();
    isSending_ = false;
    setAuto(false);
}

// Until all tries are shown, he is still what these have made of him.
void CardSkyPanel::f_Show() {
    // The pool may have the new hero before the tries are shown. So sent_ is shown while the
    // result is awaited, then before_ as it grows, and the pool's hero only when nothing is under
    // way.
    const auto& hero = before_ ? *before_ : isSending_ ? sent_ : f_GetHero();
    const auto step = nextSky(hero.uSkyDestinyLv);
    const int exp = hero.uSkyDestinyExp;
    f_SetText("Now_SkyLabel", tr(kLevel, int{hero.uSkyDestinyLv}));
    // A copy one level higher, made only to count the second column.
    auto raised = hero;
    raised.uSkyDestinyLv = static_cast<std::int16_t>(raised.uSkyDestinyLv + 1);
    f_SetSteps(*this, "Growth", growthOf(hero, step ? &raised : nullptr));
    f_SetActive("Pay", step != nullptr);
    f_SetText("SkyExp", step ? fmt::format("{}/{}", dotted(exp), dotted(step->iNeedExp)) : "max");
    f_Set("SkyExp", "value", step ? double(exp) / step->iNeedExp : 1.0);
    f_SetText("Sky_ProbabilityDesc",
              step ? fmt::format("Cơ hội thăng cấp: [goldText]{}[-]", oddsAt(*step, exp)) : "");
    if (!step) return;
    // Stones for tries not yet shown are added back, so the number falls with each try: 3 left at
    // 2 stones each add 6.
    const int waiting = before_ ? static_cast<int>(tries_.size()) * step->iGoodsNum : 0;
    Cost cost(EM_ResourceType::Good, eCardSkyPill, step->iGoodsNum);
    cost.has += waiting;
    f_SetCosts(*this, "Sky_ConNum", {cost});
    f_SetStep(*this, "Sky_SkyBtn", {cost});
}

// Once it runs, it goes on until the next level or the last stone.
void CardSkyPanel::toggleAuto() {
    const bool on = f_GetObject("AutoSky")->isOn("checked");
    // The click has already switched the box, so it is set back to what isAuto_ says.
    if (isSending_) return setAuto(isAuto_);
    // Off until he agrees: closing the question by the second button leaves it so. The answer is
    // kept under the same AutoSky key that is asked for below.
    setAuto(false);
    if (!on) return;
    if (LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::AutoSky, false))
        return setAuto(true);
    f_OpenPage(PopupMenuParams{
        .mTitle = "Nhắc nhở",
        .mContent =
            "Tự động sẽ dùng Đá Mệnh Tinh liên tục đến khi lên cấp hoặc hết đá, không dừng giữa chừng",
        .mBtn1Label = "Xác nhận",
        .mBtn1ClickHandle = f_Later<>(&CardSkyPanel::setAuto, true),
        .mBtn2Label = "Huỷ",
        .mSaveParam = &EM_LocalDataType::AutoSky});
}

void CardSkyPanel::setAuto(bool on) {
    isAuto_ = on;
    f_GetObject("AutoSky")->setChecked(on);
}

void CardSkyPanel::send() {
    if (isSending_) return;
    const auto& hero = f_GetHero();
    const auto step = nextSky(hero.uSkyDestinyLv);
    if (!step) Ui_Trip(tr(kTop));
    // At the top or without enough stones the automatic mode ends here too, as each further batch
    // comes through this method.
    if (!step || !f_CheckCosts({Cost(EM_ResourceType::Good, eCardSkyPill, step->iGoodsNum)}))
        return setAuto(false);
    isSending_ = true;
    sent_ = hero;
    DataPool::m_CardPool->f_CardSky(hero.iId, isAuto_ ? triesFor(hero, *step) : 1,
                                    f_Later<const CardPool::SkyResult&>(&CardSkyPanel::hear),
                                    f_Answer(&CardSkyPanel::answered, &CardSkyPanel::refused));
}

void CardSkyPanel::hear(const CardPool::SkyResult& result) {
    if (result.lCardid != f_GetHero().iId) return;
    // Set again because answered may have cleared it, when the answer came before the result.
    isSending_ = true;
    isUp_ = result.IsSkyUp;
    before_ = sent_;
    // Stored backwards, so that the first try is at the back and can be popped: 5, 8, 3 is kept as
    // 3, 8, 5.
    tries_.assign(result.bExp.rbegin(), result.bExp.rend());
    zqTimeEvent::GetInstance().f_UnRegEvent(timer_);
    timer_ = f_Every(kBetweenTries, &CardSkyPanel::showNextTry);
}

void CardSkyPanel::answered() {
    // With before_ set the result is already being shown, and showNextTry ends the sending
    // instead.
    if (!before_) isSending_ = false;  // the result may still come
}

void CardSkyPanel::refused(int result) {
    isSending_ = false;
    setAuto(false);
    Ui_Trip(f_GetError(result));
}

void CardSkyPanel::showNextTry() {
    if (!tries_.empty()) {
        before_->uSkyDestinyExp = before_->uSkyDestinyExp + tries_.back();
        tries_.pop_back();
        AudioManager::GetInstance().f_PlayAudioEffect("SkyLife");
        Effect::create("boon", f_Card().f_GetObject("Model"), {}, 1.2, .8);
        gameMessages().f_Broadcast(MessageDef::PlayerFightPowerChange);  // which is told after the last one
        return f_Show();
    }
    const auto& hero = f_GetHero();
    // The timer keeps running, so this is asked again at each tick until the pool has the higher
    // level.
    if (isUp_ && hero.uSkyDestinyLv <= before_->uSkyDestinyLv) return;  // his new level is still on its way
    zqTimeEvent::GetInstance().f_UnRegEvent(timer_);
    // Both are cleared before f_Refresh, or the page would still show the old state and hold back
    // the power. The copy remains for the growth below.
    const auto before = *std::exchange(before_, std::nullopt);
    isSending_ = false;
    f_Card().f_Refresh();
    if (isUp_) {
        setAuto(false);
        f_Card().f_ShowSucceed(Growth::Destiny, tr(kReached, int{hero.uSkyDestinyLv}), "",
                               growthOf(before, &hero));
    } else if (isAuto_) {
        // Possible only now that isSending_ is false, since send returns at once while it is set.
        send();
    }
}
