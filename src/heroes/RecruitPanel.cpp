/*
 * Offers single and tenfold draws from one lottery and shows the heroes won. f_Show picks a few
 * examples, and a timer keeps prices and the free draw up to date. A click goes through recruit to
 * the pool; the answer sets drawn_, and celebrate shows the gains as soon as they are there, at
 * once or at a later tick.
 */
#include "heroes/RecruitPanel.h"

#include "core/data/AwardPool.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "dungeon/GuidancePool.h"
#include "heroes/CardBox.h"
#include "heroes/ShopLotteryPool.h"
#include "items/GainEquipShowParam.h"
#include "tables/HeroTables.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/GetWayPageParam.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr std::size_t kShownHeroes = 5;
constexpr int kRarest = 6, kOrdinaryRarest = 4;  // quality that the lots bring
}  // namespace

void RecruitPanel::f_Init() {
    f_RegClickEvent({{"BtnOnce", &RecruitPanel::recruit, 1}, {"BtnTen", &RecruitPanel::recruit, 10}});
    f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
}

void RecruitPanel::f_RegEvent() {
    drawn_ = 0;
    // The time to the free draw runs on without any message, so it is drawn every second.
    f_Every(1, &RecruitPanel::showTimes);
    f_Every(1, &RecruitPanel::celebrate);
}

const ShopLotteryPoolDT* RecruitPanel::lottery() const {
    return DataPool::m_ShopLotteryPool->f_GetForId(lottery_);
}

void RecruitPanel::f_Show() {
    std::vector<int> heroes;
    for (const auto& card : tables::m_CardSC.f_GetAll())
        if (card.iCardCamp != eCardMain && card.iImportant == (lottery_ == 1 ? kOrdinaryRarest : kRarest))
            heroes.push_back(card.iId);
    // One of each camp, as far as they go.
    std::ranges::stable_sort(heroes, {}, [](int card) { return card % 100; });
    // Sorted by the last two digits, 101, 102, 201 and 301 become 101, 201, 301, 102. The smaller
    // size is taken because resize would fill a short list with zeros.
    heroes.resize(std::min(heroes.size(), kShownHeroes));
    f_Fill("Heroes", heroes, &RecruitPanel::showHero);
    showTimes();
}

void RecruitPanel::showHero(UIPart& cell, int card) {
    const ResourceCommonDT hero(EM_ResourceType::Card, card, 1);
    cell.f_SetRole("Model", f_GetLookByCardId(card));
    cell.f_Set("Model", "quality", hero.mImportant);
    cell.f_Set("Model", "name", hero.mName);
    cell.f_RegClickEvent("Model", &UIFramwork::f_OpenOver,
                         PageCall(f_GetCardBox(card, CardBoxOpenType::handbook)));
}

void RecruitPanel::showTimes() {
    const auto* state = lottery();
    if (!state || !state->m_ShopLotteryDT()) return;
    // A negative number means that a free draw is waiting.
    const int left = state->f_GetSecondsToFree();
    f_SetText("FreeLeft", left < 0 ? "[good]Có một lượt miễn phí[-]"
                                   : fmt::format("Miễn phí sau {}", GameTools::f_GetStringBySecond(left)));
    f_SetText("DrawsToRare", state->f_GetDrawsToRare());
    showCost("Once", 1);
    showCost("Ten", 10);
    f_SetReddot("BtnOnce", left < 0);
}

// Needs a lottery with its row, which showTimes has checked.
void RecruitPanel::showCost(const std::string& way, int times) {
    const auto cost = f_GetLotteryCost(*lottery()->m_ShopLotteryDT(), times);
    const bool isFree = times == 1 && lottery()->f_GetSecondsToFree() < 0;
    f_SetPrice(*this, "Cost" + way, cost.mResourceId, cost.mResourceNum);
    // Must follow f_SetPrice, whose text it replaces. Only the single draw can be free.
    if (isFree) f_SetText("Cost" + way, "[good]Miễn phí[-]");
    f_SetWhyNot("Btn" + way, "", isFree || f_GetMoneyNum(cost.mResourceId) >= cost.mResourceNum);
}

void RecruitPanel::recruit(int times) {
    const auto* state = lottery();
    if (!state || !state->m_ShopLotteryDT()) return;
    const auto cost = f_GetLotteryCost(*state->m_ShopLotteryDT(), times);
    // Asked again here, because recruit is also called when the page of gains closes, without the
    // button.
    if (!(times == 1 && state->f_GetSecondsToFree() < 0) &&
        f_GetMoneyNum(cost.mResourceId) < cost.mResourceNum) {
        if (cost.mResourceType == EM_ResourceType::Good)
            return f_OpenPage(GetWayPageParam{EM_ResourceType::Good, cost.mResourceId});
        return void(f_IsEnoughMoney(cost.mResourceId, cost.mResourceNum, true));
    }
    DataPool::m_ShopLotteryPool->f_Buy(lottery_, times, f_Answer(&RecruitPanel::recruited, times));
}

void RecruitPanel::recruited(int times) {
    DataPool::m_GuidancePool->m_OtherSave = true;
    drawn_ = times;
    celebrate();
}

// The heroes may come after the answer.
void RecruitPanel::celebrate() {
    const auto& heroes = DataPool::m_AwardPool->f_GetAwardPoolDTByType(eAward_Lottery);
    if (!drawn_ || heroes.empty() || !mParentUI.f_IsOpen()) return;
    GainEquipShowParam gained;
    for (const auto& hero : heroes) gained.ids.push_back(hero.mResourceId);
    // Clearing drawn_ keeps the next tick from showing the same heroes again. Only after a single
    // draw does closing the page draw once more.
    if (std::exchange(drawn_, 0) == 1) gained.m_OnCloseCallback = f_Later<>(&RecruitPanel::recruit, 1);
    // Comes after the ids are copied, since `heroes` refers to the pool's own list.
    DataPool::m_AwardPool->f_Forget(eAward_Lottery);
    f_OpenOver(gained);
}
