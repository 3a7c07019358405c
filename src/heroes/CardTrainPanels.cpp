/*
 * Shows and carries out the four ways in which a hero grows: level, evolution, awakening and
 * artifact. For display, f_ShowHero finds the next step, raises one field in a copy of the hero,
 * and lets f_GetCardGrowth compare the two. A click works out step and price afresh from
 * f_GetHero, checks the costs and sends a request through a pool, with f_Raise as its callback.
 * f_Raised then gets the hero as he was and as he is, and tells the player what has changed. The
 * awakening panel also keeps wearsAll_ between requests, so that one click can put on several
 * items.
 */
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "dungeon/GuidancePool.h"
#include "equipment/AwakenEquipParam.h"
#include "equipment/AwakenEquipPool.h"
#include "heroes/CardFood.h"
#include "heroes/CardPool.h"
#include "heroes/CardProperty.h"
#include "items/BaseGoodsPool.h"
#include "look/Effect.h"
#include "tables/HeroTables.h"
#include "toolkit/Costs.h"
#include "toolkit/GetWayPageParam.h"

// The tabs of CardProperty on which a step has its price, and surely succeeds.
namespace {
using enum EM_ResourceType;
// The goods whose sources the player is shown when raise finds nothing to feed.
constexpr int kFood = 127;

int roleLevel() { return DataPool::m_UserData->f_GetProperty(eUserAttr_Level); }

// Others of his kind who are used up.
Cost copies(const CardPoolDT& hero, int num, int lackingText = 0) {
    Cost cost(Card, hero.m_iTempleteId, num, lackingText);
    // The number in hand is what f_GetCopies finds for this template and this very hero, in place
    // of what the Cost was built with.
    cost.has = static_cast<int>(DataPool::m_CardPool->f_GetCopies(hero.m_iTempleteId, hero.iId).size());
    return cost;
}

void showPortion(UIPart& cell, const CardFood::Portion& portion) {
    cell.f_SetResource("Icon", {Good, portion.stack->m_iTempleteId, portion.num});
}
}  // namespace

// Level: it costs food, and money for each point of it.
namespace {
// Ids of texts for tr. Names without a number count on from the one before, so kLevels is 131 and
// kNoMoney 137; a name put in between would shift them.
enum LevelText { kTop = 123, kTooHigh = 109, kGained = 130, kLevels, kNotRaised = 136, kNoMoney };

constexpr int kSeveral = 5;

// Up to the player's own level. What the hero has saved may suffice for the next one.
CardFood foodFor(const CardPoolDT& hero, int levels) {
    // Empty food therefore has two meanings: none is needed, or none was found. Callers tell them
    // apart by comparing m_iExp with the need again. At the top level the need is 0, so this
    // returns as well.
    if (hero.m_iExp >= f_GetLevelExp(hero, hero.m_iLv)) return {};
    // With the player at 30 and the hero at 28, a wish for 5 levels becomes 2. A hero who is
    // already at 30 still gets food for 1, which keeps the range valid; f_ShowHero hides it by
    // isGrown.
    return f_ChooseFood(hero, std::clamp<int>(roleLevel() - hero.m_iLv, 1, levels));
}
// How many levels that brings.
int levelsBy(const CardPoolDT& hero, const CardFood& food) {
    // With 30 saved, 200 from food and needs of 100, 120 and 140, the rest goes 230, 130, 10, and
    // then below zero: two levels. If the hero has reached the player's level, the loop doesn't
    // run and the result is 0.
    const int most = roleLevel() - hero.m_iLv;
    int levels = 0;
    for (std::int64_t left = std::int64_t{hero.m_iExp} + food.exp; levels < most; ++levels) {
        const int need = f_GetLevelExp(hero, hero.m_iLv + levels);
        left -= need;
        // A need of 0 marks the top level. Without this test the loop would go on counting levels
        // that cost nothing.
        if (!need || left < 0) break;
    }
    return levels;
}
}  // namespace

void CardLevelPanel::f_Init() {
    CardTrainPanel::f_Init();
    // The number after each handler is what raise gets as its levels.
    f_RegClickEvent({{"AddExp", &CardLevelPanel::raise, 1}, {"Up5", &CardLevelPanel::raise, kSeveral}});
}

void CardLevelPanel::f_ShowHero(const CardPoolDT& hero) {
    const int need = f_GetLevelExp(hero, hero.m_iLv);
    const auto one = foodFor(hero, 1), more = foodFor(hero, kSeveral);
    const int levels = levelsBy(hero, one), most = levelsBy(hero, more);
    auto next = hero;
    // The preview shows at least one level more, even when the food brings none; the new values
    // are then written faintly.
    next.m_iLv = next.m_iLv + std::max(1, levels);
    auto growth = f_GetCardGrowth(hero, need ? &next : nullptr);
    if (need && !levels)  // out of reach for now
        for (auto& step : growth) step.next = fmt::format("[faintText]{}[-]", step.next);
    f_SetText("ShowLv", need ? fmt::format("Cấp {}", int{hero.m_iLv}) : tr(kTop));
    f_SetActive("ExpStrand", need > 0);
    f_SetActive("Pay", need > 0);
    f_SetSteps(*this, "Growth", std::move(growth));
    // What follows divides by need, which is 0 at the top level.
    if (!need) return;
    f_Set("ExpStrand", "value", double(hero.m_iExp) / need);
    f_SetText("ExpStrand", fmt::format("{}/{}", dotted(hero.m_iExp), dotted(need)));
    const bool isGrown = hero.m_iLv >= roleLevel();
    f_Fill("Food", isGrown ? std::vector<CardFood::Portion>{} : one.portions, showPortion);
    // Missing portions alone don't mean hunger, since the saved experience may already suffice.
    const bool isHungry = one.portions.empty() && hero.m_iExp < need;
    f_SetActive("NoFood", isGrown || isHungry);
    f_SetText("NoFood", isGrown ? tr(kTooHigh) : "Hết rượu bánh cho tướng");
    // Each point of experience from food costs one unit of money, so food worth 500 costs 500.
    // Saved experience was paid for when it was fed and adds nothing here.
    f_SetPrice(*this, "NeedGold", eUserAttr_Money, one.exp);
    // Portions that fall short of the level only add experience, so the button then speaks of
    // feeding and not of a new level.
    f_SetText("AddExp", one.isEnough || one.portions.empty() ? "Thăng Cấp" : "Bồi Dưỡng");
    f_SetWhyNot("AddExp", isGrown ? tr(kTooHigh) : "",
                !isHungry && Cost(Money, eUserAttr_Money, one.exp).f_IsEnough());
    // The second button must promise at least two levels, and more than the first one brings. With
    // 1 and 3 it appears as 3 levels; with 1 and 1 it stays away.
    f_SetActive("Several", most > std::max(1, levels));
    f_SetPrice(*this, "NeedGold5", eUserAttr_Money, more.exp);
    f_SetText("Up5", fmt::format("Thăng {} Cấp", most));
    f_SetStep(*this, "Up5", {Cost(Money, eUserAttr_Money, more.exp)});
}

// If his food doesn't suffice, he gets as far as it takes him.
void CardLevelPanel::raise(int levels) {
    const auto& hero = f_GetHero();
    const auto food = foodFor(hero, levels);
    // The same test as isHungry above. A hero with enough saved experience passes it without food
    // and goes on to the request.
    if (food.portions.empty() && hero.m_iExp < f_GetLevelExp(hero, hero.m_iLv))
        return f_OpenPage(GetWayPageParam{Good, kFood});
    if (!f_CheckCosts({Cost(Money, eUserAttr_Money, food.exp, kNoMoney)})) return;
    // Up to four portions fit. Entries that aren't filled stay zero, and all four do when saved
    // experience alone pays for the level.
    std::array<CardPool::Food, 4> eaten{};
    for (std::size_t i = 0; i < food.portions.size(); ++i)
        eaten[i] = {food.portions[i].stack->iId, food.portions[i].num};
    DataPool::m_CardPool->f_LevelUp(hero.iId, eaten, f_Raise(kNotRaised));
}

void CardLevelPanel::f_Raised(const CardPoolDT& before, const CardPoolDT& hero) {
    DataPool::m_GuidancePool->m_OtherSave = true;
    f_ShowGrowth(f_Card().f_GetObject("Model"), Growth::Level, hero.m_iLv - before.m_iLv);
    // Food that was too little for a level has only added experience, so there is no gain to tell
    // of.
    if (hero.m_iLv == before.m_iLv) return;
    Ui_Trip(fmt::format("{}{}{}", tr(kGained), hero.m_iLv - before.m_iLv, tr(kLevels)));
    f_TellGrowth(before);
}

// Evolution: each step brings a talent.
namespace {
enum EvolveText { kNeedLevel = 124, kTalent = 127, kEvolved = 184 };

// Money and stones are in the list even when their amount is 0, while copies appear only if the
// step asks for them.
Costs costsOf(const CardPoolDT& hero, const CardEvolveDT& step) {
    Costs costs{Cost(Money, eUserAttr_Money, step.iMoney), Cost(Good, eCardRefineStone, step.iEvolvePill)};
    if (step.iNeedCardNum) costs.push_back(copies(hero, step.iNeedCardNum));
    return costs;
}
// A step whose talent isn't in the table gives an empty text, which callers can show as it is.
std::string talentOf(const CardEvolveDT& step) {
    const auto talent = tables::m_CardTalentSC.f_GetSC(step.iTalentId);
    return talent ? fmt::format("{}\n{}", tr(kTalent, talent->szName, step.iEvoLv), talent->szReadme) : "";
}
}  // namespace

void CardEvolvePanel::f_Init() {
    CardTrainPanel::f_Init();
    f_RegClickEvent("MF", &CardEvolvePanel::evolve);
}

void CardEvolvePanel::f_ShowHero(const CardPoolDT& hero) {
    const auto step = hero.f_GetNextEvolve();
    auto next = hero;
    // Only the evolve id differs in the copy, so the growth shown comes from this step alone.
    if (step) next.m_iEvolveId = step->iId;
    f_SetText("Pro_RLv", fmt::format("{} +{}", tr(kEvolved), hero.m_iEvolveLv()));
    f_SetText("Up_RLv", step ? fmt::format("➜  [good]+{}[-]", step->iEvoLv) : "");
    f_SetSteps(*this, "Growth", f_GetCardGrowth(hero, step ? &next : nullptr));
    f_SetActive("Pay", step != nullptr);
    f_SetActive("MFUpMax", !step);
    f_SetText("Tianfu_Desc", step ? talentOf(*step) : "");
    // At the last step the page is complete here: the price is hidden and the note about the
    // maximum is shown.
    if (!step) return;
    const auto costs = costsOf(hero, *step);
    const bool canPay = std::ranges::all_of(costs, &Cost::f_IsEnough);
    const auto tooYoung = hero.m_iLv < step->iNeedLv ? tr(kNeedLevel) + std::to_string(step->iNeedLv) : "";
    f_SetCosts(*this, "Prop", costs);
    f_SetText("NeedLv", tooYoung);
    // The missing level is given as the button's reason only when all costs can be paid. NeedLv
    // names it in either case.
    f_SetStep(*this, "MF", costs, canPay ? tooYoung : "");
}

void CardEvolvePanel::evolve() {
    const auto& hero = f_GetHero();
    const auto step = hero.f_GetNextEvolve();
    // The step is looked up again at the click, and at the last one nothing is sent.
    if (step && f_CheckCosts(costsOf(hero, *step))) DataPool::m_CardPool->f_Evolve(hero.iId, f_Raise());
}

void CardEvolvePanel::f_Raised(const CardPoolDT& before, const CardPoolDT& hero) {
    DataPool::m_GuidancePool->m_OtherSave = true;
    // The hero has already evolved here, so his own row, not the next one, holds the talent that
    // he has just won.
    const auto step = hero.m_CardEvolveDT();
    f_Card().f_ShowSucceed(Growth::Evolution, fmt::format("{} +{}", tr(kEvolved), hero.m_iEvolveLv()),
                           step ? talentOf(*step) : "", f_GetCardGrowth(before, &hero));
}

// Awakening: the hero has to wear all items of a step before he takes it.
namespace {
// The texts come in four runs, 139 to 144, 146 to 150, 157 to 159, and 1529 to 1530. The numbered
// names start a run, and the others follow from their place in it.
enum AwakenText {
    kNextStar = 139,
    kMostAwakened,
    kStars,
    kCanWear,
    kLacking,
    kCanMake,
    kWearAll = 146,
    kAwaken,
    kNeedsRoleLevel,
    kNoStones,
    kWearFirst,
    kWorn = 157,
    kAwakened,
    kNotAwakened,
    kNoCopies = 1529,
    kNoMoneyToAwaken
};
// Ten awakening levels make a star, so this is six full stars. From here on nextAwaken returns
// null.
constexpr int kMostAwakening = 60;

RowRef<AwakenCardDT> nextAwaken(const CardPoolDT& hero) {
    return hero.m_iLvAwaken < kMostAwakening ? tables::m_AwakenCardSC.f_GetSC(hero.m_iLvAwaken + 1) : nullptr;
}
Costs costsOf(const CardPoolDT& hero, const AwakenCardDT& step) {
    // A hero for whom f_IsRole holds pays double the stones and no copies. If a step asks for 20
    // stones and 2 copies, he pays 40 stones, and another hero 20 stones and 2 copies.
    Costs costs{Cost(Good, eCardAwakenStone, step.iNeedGoods * (hero.f_IsRole() ? 2 : 1), kNoStones),
                Cost(Money, eUserAttr_Money, step.iNeedMoeny, kNoMoneyToAwaken)};
    if (step.iNeedCard && !hero.f_IsRole()) costs.push_back(copies(hero, step.iNeedCard, kNoCopies));
    return costs;
}
// The next step that brings more than its numbers.
std::string nextStarOf(const AwakenCardDT& next) {
    // The first match wins, so the nearest such step is found only as long as f_GetAll gives the
    // rows by rising iId. An iId of 23 is shown as 2 and 3. If no later step has a description,
    // the text is empty.
    for (const auto& step : tables::m_AwakenCardSC.f_GetAll())
        if (step.iId >= next.iId && !step.szDesc.empty())
            return tr(kNextStar, step.iId / 10, step.iId % 10) + std::string(step.szDesc);
    return {};
}
}  // namespace

void CardAwakenPanel::f_Init() {
    CardTrainPanel::f_Init();
    f_RegClickEvent("Btn_Awaken", &CardAwakenPanel::act);
}

void CardAwakenPanel::f_RegEvent() {
    CardTrainPanel::f_RegEvent();
    // A row of items that was being put on when the panel was last in use must not go on by
    // itself.
    wearsAll_ = false;
}

// Places with item 0 are left out, but each slot keeps its own index: items 301, 0 and 305 give
// slots 0 and 2. The pool needs this index to put an item on, so the position in the list can't
// replace it. Without a next step the list is empty.
std::vector<CardAwakenPanel::Slot> CardAwakenPanel::slotsOf(const CardPoolDT& hero) {
    std::vector<Slot> slots;
    if (const auto next = nextAwaken(hero))
        for (int i = 0; i < std::ssize(next->iEquipID); ++i)
            if (const int item = next->iEquipID[static_cast<std::size_t>(i)])
                slots.push_back({i, item, hero.f_WearsAwakenEquip(i),
                                 DataPool::m_AwakenEquipPool->f_GetHaveNumByTemplate(item) > 0});
    return slots;
}

// Ready means that a click would achieve something: an item can be put on, or all are worn and the
// step can be paid. A step without items counts as fully worn, because all_of holds for an empty
// list.
bool CardAwakenPanel::f_IsReady(const CardPoolDT& hero) {
    const auto step = nextAwaken(hero);
    if (!step || roleLevel() < step->iCardNeedLv) return false;
    const auto slots = slotsOf(hero);
    return std::ranges::any_of(slots, &Slot::f_CanWear) ||
           (std::ranges::all_of(slots, &Slot::isWorn) &&
            std::ranges::all_of(costsOf(hero, *step), &Cost::f_IsEnough));
}

void CardAwakenPanel::f_ShowHero(const CardPoolDT& hero) {
    const auto step = nextAwaken(hero);
    const auto slots = slotsOf(hero);
    auto next = hero;
    next.m_iLvAwaken = next.m_iLvAwaken + 1;
    // The copy stands at the start of the next step, where no item of that step has been put on
    // yet.
    next.m_iFlagAwaken = 0;
    // Level 23 fills two stars and is written as 2 and 3.
    f_Set("Stars", "value", hero.m_iLvAwaken / 10);
    f_SetText("Awaken_StarLv",
              step ? tr(kStars, hero.m_iLvAwaken / 10, hero.m_iLvAwaken % 10) : tr(kMostAwakened));
    f_SetText("Awaken_LastStarLv", step ? "➜  [good]" + tr(kStars, step->iId / 10, step->iId % 10) : "");
    f_SetSteps(*this, "Growth", f_GetCardGrowth(hero, step ? &next : nullptr));
    f_SetActive("Pay", step != nullptr);
    // A missing step counts as old enough, which keeps the texts below from reading iCardNeedLv
    // through a null row.
    const bool isOldEnough = !step || roleLevel() >= step->iCardNeedLv;
    f_SetText("Awaken_NextStar", step ? nextStarOf(*step) : "");
    f_SetText("NeedLv", isOldEnough ? "" : tr(kNeedsRoleLevel, step->iCardNeedLv));
    if (!step) return;
    f_Fill("AwakenEquip", slots, &CardAwakenPanel::showSlot);
    f_SetCosts(*this, "Prop", costsOf(hero, *step));
    const bool wears = std::ranges::any_of(slots, &Slot::f_CanWear);
    f_SetText("Btn_Awaken", tr(wears ? kWearAll : kAwaken));
    // As long as an item can be put on, the click does that and costs nothing. Otherwise it
    // awakens, at the price of the step. The player's level comes first among the reasons; then,
    // with two of three items worn and the third not owned, he is told to wear them first.
    f_SetStep(*this, "Btn_Awaken", wears ? Costs() : costsOf(hero, *step),
              !isOldEnough                                         ? tr(kNeedsRoleLevel, step->iCardNeedLv)
              : wears || std::ranges::all_of(slots, &Slot::isWorn) ? ""
                                                                   : tr(kWearFirst));
}

void CardAwakenPanel::showSlot(UIPart& cell, const Slot& slot) {
    ResourceCommonDT item(AwakenEquip, slot.item, 0);
    item.isGray = !slot.isWorn;
    const auto parts = f_GetSynthesisCosts(slot.item);
    // An item without a recipe has no parts, and all_of alone would call it makeable.
    const bool canMake = !parts.empty() && std::ranges::all_of(parts, &Cost::f_IsEnough);
    cell.f_SetResource("Icon", item);
    // The first state that fits is shown: worn, then owned, then makeable, then lacking.
    cell.f_SetText("State", slot.isWorn    ? "[good]✔[-]"
                            : slot.isOwned ? "[goldText]" + tr(kCanWear)
                            : canMake      ? tr(kCanMake)
                                           : "[faintText]" + tr(kLacking));
    if (!slot.isWorn) cell.f_RegClickEvent("Icon", &CardAwakenPanel::touchSlot, slot);
}

void CardAwakenPanel::touchSlot(const Slot& slot) {
    // An item that he doesn't own and whose mImportant is at most 1 leads to the ways to get it.
    // Any other opens the item's page, which is given f_Refresh to call later.
    if (!slot.isOwned && ResourceCommonDT(AwakenEquip, slot.item, 1).mImportant <= 1)
        return f_OpenPage(GetWayPageParam{AwakenEquip, slot.item});
    f_OpenPage(AwakenEquipParam{slot.item, f_GetHero().iId, slot.index, f_Later<>(&CardProperty::f_Refresh)});
}

// Puts on the next item that he has.
bool CardAwakenPanel::wearNext() {
    const auto& hero = f_GetHero();
    const auto slots = slotsOf(hero);
    const auto slot = std::ranges::find_if(slots, &Slot::f_CanWear);
    wearsAll_ = slot != slots.end();
    if (wearsAll_) DataPool::m_AwakenEquipPool->f_Equip(hero.iId, slot->index, f_Raise());
    return wearsAll_;
}

void CardAwakenPanel::act() {
    const auto& hero = f_GetHero();
    const auto step = nextAwaken(hero);
    // Wearing goes before awakening, so the click that puts on the last items doesn't awaken the
    // hero too; that takes another one.
    if (!step || wearNext()) return;
    if (f_CheckCosts(costsOf(hero, *step)))
        DataPool::m_CardPool->f_CardAwaken(hero.iId, f_Raise(kNotAwakened));
}

void CardAwakenPanel::f_Raised(const CardPoolDT& before, const CardPoolDT& hero) {
    const int stars = hero.m_iLvAwaken / 10;
    // From 19 to 20 the hero gains a star and gets the large page in place of the short texts.
    // From 20 to 21 he doesn't.
    if (stars > before.m_iLvAwaken / 10)
        return f_Card().f_ShowSucceed(Growth::Star, fmt::format("Thức Tỉnh {} Sao", stars), "",
                                      f_GetCardGrowth(before, &hero));
    // Both requests end here. An unchanged awakening level means that an item was put on.
    const bool isAwakened = hero.m_iLvAwaken > before.m_iLvAwaken;
    Ui_Trip(tr(isAwakened ? kAwakened : kWorn));
    f_TellGrowth(before);
    f_ShowGrowth(f_Card().f_GetObject("Model"), isAwakened ? Growth::Awakening : Growth::Dress);
    if (!isAwakened && wearsAll_) f_After(0, &CardAwakenPanel::wearNext);
}

// The artifact grows as far as the player's level lets it.
namespace {
// Only the first text has a number, 165, and the others count on from it up to kUpgraded with 176.
enum ArtifactText {
    kBreakThrough = 165,
    kUpgrade,
    kMost,
    kIsMost,
    kNextLimit,
    kOpensAt,
    kCantGrow,
    kWaitForLevel,
    kNoMaterial,
    kBrokenThrough,
    kArtifactLevel,
    kUpgraded
};

// Rows are found by the level that they lead to. Null means that the table has no further level.
RowRef<ArtifactDT> nextArtifact(const CardPoolDT& hero) {
    return tables::m_ArtifactSC.f_GetSC(hero.m_ArtifactLv + 1);
}
Costs costsOf(const ArtifactDT& step) { return {Cost(Good, step.iItemId, step.iItemNum, kNoMaterial)}; }
}  // namespace

void CardArtifactPanel::f_Init() {
    CardTrainPanel::f_Init();
    f_RegClickEvent("ArtifactUpgradeBtn", &CardArtifactPanel::upgrade);
    Effect::create("Artifact", f_Card().f_GetObject("ArtifactLight"));
    Effect::create("ArtifactEffect", f_Card().f_GetObject("ArtifactSparks"));
}

bool CardArtifactPanel::f_IsReady(const CardPoolDT& hero) {
    const auto step = nextArtifact(hero);
    return step && hero.m_ArtifactLv < DataPool::m_CardPool->m_ArtifactLvMax() &&
           std::ranges::all_of(costsOf(*step), &Cost::f_IsEnough);
}

void CardArtifactPanel::f_ShowHero(const CardPoolDT& hero) {
    const auto& heroes = *DataPool::m_CardPool;
    const auto step = nextArtifact(hero);
    // Here next is the player's level at which the artifact may grow further; 0 is taken to mean
    // that no higher limit will come.
    const int level = hero.m_ArtifactLv, next = heroes.f_GetArtifactUpgradeNeedRoleLv();
    const bool isCapped = level >= heroes.m_ArtifactLvMax();
    auto grown = hero;
    grown.m_ArtifactLv = level + 1;
    f_Card().f_Set("Artifact", "level", level);
    // If ArtifactLvPreStep were 10, level 23 would be written as 2 and 3.
    f_SetText("ArtifactLv",
              tr(kArtifactLevel, level / GameConst::ArtifactLvPreStep, level % GameConst::ArtifactLvPreStep));
    f_SetSteps(*this, "Growth", f_GetCardGrowth(hero, step ? &grown : nullptr));
    f_SetActive("Good", step && !isCapped);
    if (step) f_SetCosts(*this, "Good", costsOf(*step));
    f_SetText("LvMaxTip", !step || (isCapped && !next) ? tr(kIsMost) : isCapped ? tr(kNextLimit, next) : "");
    // The missing step has to be tested first, since the second test reads its iId. A step onto a
    // multiple of ArtifactLvPreStep is a breakthrough, the others are plain upgrades.
    f_SetText("ArtifactUpgradeBtn", tr(!step || (isCapped && !next)               ? kMost
                                       : step->iId % GameConst::ArtifactLvPreStep ? kUpgrade
                                                                                  : kBreakThrough));
    // A limit of 0 means that artifacts aren't open yet. It is tested first because level 0 then
    // counts as capped too, and the player would otherwise be told to wait for a higher limit.
    f_SetStep(*this, "ArtifactUpgradeBtn", step && !isCapped ? costsOf(*step) : Costs(),
              !heroes.m_ArtifactLvMax()      ? tr(kOpensAt, next)
              : !step || (isCapped && !next) ? tr(kCantGrow)
              : isCapped                     ? tr(kWaitForLevel, next)
                                             : "");
}

void CardArtifactPanel::upgrade() {
    const auto& hero = f_GetHero();
    const auto step = nextArtifact(hero);
    if (step && f_CheckCosts(costsOf(*step)))
        DataPool::m_CardPool->f_CardArtifactUpgrade(hero.iId, f_Raise());
}

void CardArtifactPanel::f_Raised(const CardPoolDT& before, const CardPoolDT& hero) {
    f_ShowGrowth(f_Card().f_GetObject("Artifact"), Growth::Artifact);
    // The level reached decides, as the iId of the step did for the button, so both use the same
    // word for it.
    Ui_Trip(tr(hero.m_ArtifactLv % GameConst::ArtifactLvPreStep ? kUpgraded : kBrokenThrough));
    f_TellGrowth(before);
}
