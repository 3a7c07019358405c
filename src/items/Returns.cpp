/*
 * Works out what is given back for heroes, equipment or a treasure, as one list of things. Each
 * constructor sums from the tables what the steps already taken have cost, turns experience into
 * goods through addChange and passes the results to f_Add, which joins equal things. The list
 * keeps the order in which things are first added, so the order of the blocks is the order that
 * readers of f_GetAll get. Recycling adds currency and extras for red quality; a rebirth gives
 * hero fragments instead.
 */
#include "items/Returns.h"

#include <algorithm>
#include <map>

#include "core/data/GameConst.h"
#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "core/ui/UIHoldings.h"
#include "equipment/EquipPool.h"
#include "equipment/EquipTools.h"
#include "equipment/TreasurePool.h"
#include "heroes/CardFood.h"
#include "heroes/CardPoolDT.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

namespace {
using enum EM_ResourceType;
// addChange tries these in the order given, so the one worth the most experience has to stand
// first.
constexpr std::array kFood{129, 128, 127};
constexpr std::array kArtifactItems{int{eCardArtifact}, 130};

// By quality, from green on.
constexpr std::array kSouls{10, 40, 400, 1000, 2000}, kPrestige{80, 1000, 5000, 20000, 30000};
// Quality 2 is the first entry: for kSouls quality 4 has index 2 and gives 400. A quality outside
// the table, such as 1 or 7, gives 0, which f_Add leaves out.
template <std::size_t count>
int worthOf(const std::array<int, count>& worth, int quality) {
    const int index = quality - 2;
    return index >= 0 && index < std::ssize(worth) ? worth[static_cast<std::size_t>(index)] : 0;
}

// A hero without a table row counts as quality 0, for which worthOf gives 0.
int qualityOf(const CardPoolDT& hero) { return hero.m_CardDT() ? hero.m_CardDT()->iImportant : 0; }

// Sums of what the steps up to his have cost.
template <class Number>
int sumOfEvolution(const CardPoolDT& hero, Number CardEvolveDT::*cost) {
    i32 sum;
    // A row's id is the hero's template id times 100 plus the step: hero 1203 at evolution level 2
    // reads rows 120301 and 120302. A missing row adds nothing.
    for (int step = 1; step <= hero.m_iEvolveLv(); ++step)
        if (const auto row = tables::m_CardEvolveSC.f_GetSC(hero.m_iTempleteId * 100 + step))
            sum += (*row).*cost;
    return sum;
}
int sumOfAwakening(const CardPoolDT& hero, int AwakenCardDT::*cost) {
    i32 sum;
    // These rows are not kept per hero. Their id is the awakening step itself, so a hero at step
    // 12 adds up the rows with ids up to 12.
    for (const auto& step : tables::m_AwakenCardSC.f_GetAll())
        if (step.iId <= hero.m_iLvAwaken) sum += step.*cost;
    return sum;
}
// Heroes of his kind who were used up for him.
std::int64_t copiesIn(const CardPoolDT& hero) {
    return std::int64_t{sumOfEvolution(hero, &CardEvolveDT::iNeedCardNum)} +
           sumOfAwakening(hero, &AwakenCardDT::iNeedCard);
}

// Adds the experience gained within the present level to that of the levels passed: at level 4
// those are levels 1, 2 and 3. The cap keeps the loop within the table: with 100 rows the last
// level asked for is 100. The role gives 0.
std::int64_t expOf(const CardPoolDT& hero) {
    std::int64_t exp = hero.f_IsRole() ? 0 : int{hero.m_iExp};
    const int reached = std::min<int>(hero.m_iLv, tables::m_CarLvUpSC.size() + 1);  // level 1 has no row
    for (int level = 1; !hero.f_IsRole() && level < reached; ++level) exp += f_GetLevelExp(hero, level);
    return exp;
}

// As many of the greater ones as possible. What is less than the last one is lost.
template <class Goods, class Worth>
void addChange(Returns& returns, std::int64_t worth, EM_ResourceType type, const Goods& goods,
               Worth worthOf) {
    // With goods worth 1000, 500 and 100, a worth of 2750 gives 2, 1 and 2 of them, and 50 is
    // lost. Goods worth 0 are passed over, which also keeps the division from failing.
    for (const int id : goods)
        if (const std::int64_t each = worthOf(id); each > 0) {
            returns.f_Add(type, id, worth / each);
            worth %= each;
        }
}
// Goods without a row are worth 0, so addChange passes over them.
std::int64_t effectOf(int goods) {
    const auto row = tables::m_BaseGoodsSC.f_GetSC(goods);
    return row ? row->iEffectData : 0;
}
}  // namespace

int f_GetEvolutionMoney(const CardPoolDT& hero) { return sumOfEvolution(hero, &CardEvolveDT::iMoney); }

// Callers may pass 0 for "nothing", as it adds no entry. A thing that is already listed keeps its
// place and only its number grows; that sum is taken in 64 bits before it is brought back to int.
void Returns::f_Add(EM_ResourceType type, int id, std::int64_t num) {
    if (num <= 0) return;
    const auto known = std::ranges::find_if(things_, [=](const ResourceAwardMsg& thing) {
        return thing.resourceType == static_cast<int>(type) && thing.resourceId == id;
    });
    if (known == things_.end())
        things_.push_back({{static_cast<std::uint8_t>(type)}, {id}, f_Nearest<int>(num)});
    else
        known->resourceNum = f_Nearest<int>(known->resourceNum + num);
}

Returns::Returns(std::span<const CardPoolDT* const> heroes, Giving giving) {
    const bool isRecycled = giving == Giving::Recycle;
    std::int64_t money = 0;
    for (const auto* hero : heroes) {
        const auto fragment = tables::m_CardFragmentSC.f_GetSC(hero->m_iTempleteId);
        if (hero->f_IsRole()) continue;
        // A recycled hero counts as one copy himself: at quality 4 with 3 copies used up he gives
        // 400 * (1 + 3) = 1600. In a rebirth he stays, so only the copies come back, as fragments:
        // 3 copies at 30 each give 90.
        if (isRecycled)
            f_Add(Money, eUserAttr_GeneralSoul, worthOf(kSouls, qualityOf(*hero)) * (1 + copiesIn(*hero)));
        else if (fragment)
            f_Add(CardFragment, hero->m_iTempleteId, fragment->iNeedNum * copiesIn(*hero));
    }
    // Gathers the goods of the heroes by id, the highest id first.
    std::map<int, std::int64_t, std::greater<>> food;
    for (const auto* hero : heroes) {
        // The change is made for each hero apart, so each loses his own remainder: if the least
        // goods are worth 100, two heroes with 150 each give two of them, not three.
        Returns own;
        addChange(own, expOf(*hero), Good, kFood, effectOf);
        for (const auto& [_, id, num] : own.things_) food[id] += num;
        // Each point of experience gives back one unit of money, on top of what awakening cost.
        money += expOf(*hero) + sumOfAwakening(*hero, &AwakenCardDT::iNeedMoeny);
    }
    for (const auto& [id, num] : food) f_Add(Good, id, num);
    // Each kind of thing has a loop of its own, so its place in the list doesn't depend on which
    // hero is the first to have some.
    for (const auto* hero : heroes)
        f_Add(Good, eCardRefineStone, sumOfEvolution(*hero, &CardEvolveDT::iEvolvePill));
    for (const auto* hero : heroes)
        f_Add(Good, eCardAwakenStone,
              std::int64_t{sumOfAwakening(*hero, &AwakenCardDT::iNeedGoods)} * (hero->f_IsRole() ? 2 : 1));
    std::map<int, int, std::greater<>> worn;
    for (const auto* hero : heroes)
        for (const int item : hero->f_GetAwakenEquips()) ++worn[item];
    for (const auto& [item, num] : worn) f_Add(AwakenEquip, item, num);
    f_Add(Money, eUserAttr_Money, money);
    if (isRecycled)
        for (const auto* hero : heroes)
            f_Add(Good, eRedBattleToken, qualityOf(*hero) == EM_Important::Red ? 30 : 0);
    // The item is the outer loop to keep the two in the order of kArtifactItems. Of the level
    // rows, those up to the hero's artifact level count.
    for (const int item : kArtifactItems)
        for (const auto* hero : heroes)
            for (const auto& level : tables::m_ArtifactSC.f_GetAll())
                if (level.iId <= hero->m_ArtifactLv && level.iItemId == item)
                    f_Add(Good, item, level.iItemNum);
}

Returns::Returns(std::span<const EquipPoolDT* const> equips, Giving giving) {
    constexpr int kRefineExp = 7;  // iEffect of the stones
    const bool isRecycled = giving == Giving::Recycle;
    if (isRecycled)
        for (const auto* equip : equips)
            f_Add(Money, eUserAttr_Prestige, worthOf(kPrestige, equip->m_iColour()));
    // addChange takes the stones in the order that it gets them, so the list is turned round
    // first.
    auto stones = f_GetGoodsForEffect(kRefineExp);
    std::ranges::reverse(stones);
    for (const auto* equip : equips) {
        // To the experience towards the next level come the costs of the levels passed, counted
        // from 0: refine level 3 adds those of 0, 1 and 2. The remainder is lost for each piece
        // apart.
        std::int64_t exp = equip->m_iexpRefine;
        for (int level = 0; level < equip->m_lvRefine; ++level)
            exp += f_GetEquipRefineExp(equip->m_iColour(), level);
        addChange(*this, exp, Good, stones, effectOf);
    }
    if (isRecycled)
        for (const auto* equip : equips)
            f_Add(Good, eRedEquipElite, equip->m_iColour() == EM_Important::Red ? 40 : 0);
}

Returns::Returns(const TreasurePoolDT& treasure) {
    constexpr int kFoodSite = 8;
    std::int64_t exp = treasure.m_ExpIntensify;
    // Here the present level counts too: level 3 adds the rows of 1, 2 and 3.
    for (int level = 1; level <= treasure.m_lvIntensify; ++level)
        if (const auto step = f_GetTreasureUpDT(treasure.m_iImportant(), level)) exp += step->iIntensifyExp;
    // Starts with one unit of money for each point of experience; the refining steps below add
    // their own cost.
    std::int64_t money = exp, copies = 0, pills = 0;
    for (int level = 1; level <= treasure.m_lvRefine; ++level)
        if (const auto step =
                tables::m_TreasureRefineConsumeSC.f_GetSC(treasure.m_iTempleteId * 100 + level)) {
            money += step->iGoldNum;
            copies += step->iTreasureNum;
            pills += step->iRefineNum;
        }
    f_Add(Treasure, treasure.m_iTempleteId, copies);
    f_Add(Good, eTreasureRefinePill, pills);
    std::vector<RowRef<TreasureDT>> food;
    for (const auto& row : tables::m_TreasureSC.f_GetAll())
        if (row.iSite == kFoodSite) food.push_back(&row);
    // addChange needs the greatest iExp first. Of several with the same iExp only the first in the
    // table is given, since the remainder is then too small for the others.
    std::ranges::stable_sort(food, std::greater{}, &TreasureDT::iExp);
    std::vector<int> ids;
    for (const auto row : food) ids.push_back(row->iId);
    addChange(*this, exp, Treasure, ids, [](int id) { return tables::m_TreasureSC.f_GetSC(id)->iExp; });
    f_Add(Money, eUserAttr_Money, money);
}
