/*
 * Spends goods, money and spare heroes on making heroes stronger, and returns value when heroes or
 * equipment are recycled, or when they or treasures are made new. The ways up are much alike: find
 * the row of the next step, refuse if there is none or a condition isn't met, take the price and
 * write the new state. Stones used on uncertain tries are noted in the player's spentOn record,
 * from which takeBack refunds them. As paying with copies removes heroes from the list, a hero has
 * to be looked up again afterwards.
 */
#include "core/data/GameConst.h"
#include "core/util/BitTools.h"
#include "equipment/AwakenEquipPool.h"
#include "heroes/CardFood.h"
#include "heroes/CardFragmentPool.h"
#include "heroes/CardPool.h"
#include "heroes/Transmigration.h"
#include "items/Returns.h"
#include "standin/Feature.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/TaskTables.h"

// What makes heroes stronger, and what comes back of it.
namespace {
using enum EM_ResourceType;
constexpr int kAll = 10000;  // rates are parts of this

CardPoolDT& heroOf(Player& player, std::int64_t id) { return player.get(kHeroes, id, eOR_CardError); }

bool canBeSpent(Player& player, const CardPoolDT& hero) {
    // payCopies chooses by itself whom to remove, so a hero who isn't untouched or who has a place
    // mustn't qualify.
    return hero.f_IsUntouched() && !player.isPlaced(hero.iId);
}
// Others of his kind. Afterwards he stands elsewhere in the list.
void payCopies(Player& player, std::int64_t id, int number) {
    const auto heroes = player[kHeroes];
    // Kept as a plain number, since a reference to the hero may not survive the removals below.
    const int kind = heroOf(player, id).m_iTempleteId;
    // Goes by index from the back, so that a removal doesn't shift those still to be looked at.
    for (auto at = heroes.size(); number > 0 && at-- > 0;) {
        const auto& copy = heroes.begin()[at];
        if (copy.m_iTempleteId != kind || copy.iId == id || !canBeSpent(player, copy)) continue;
        heroes.remove(copy);
        --number;
    }
    if (number > 0) refuse(eOR_CardError);
}

// The levels that his experience is worth, up to the player's own.
void grow(Player& player, CardPoolDT& hero) {
    const int before = hero.m_iLv;
    // With 250 experience and needs of 100 and then 120, he rises two levels and keeps 30. A need
    // of 0 or less ends it, as does the player's own level; what is left stays with the hero.
    for (int need; hero.m_iLv < player.level() && (need = f_GetLevelExp(hero, hero.m_iLv)) > 0 &&
                   hero.m_iExp >= need;) {
        hero.m_iExp = hero.m_iExp - need;
        hero.m_iLv = hero.m_iLv + 1;
    }
    player.did<EM_DailyTaskCondition::CardLevelUp>(hero.m_iLv - before);
}

struct Food {
    i64 stack;
    i32 number;
};
void raiseLevel(Player& player, i64 id, const std::array<Food, 4>& food) {
    constexpr int kHeroExp = 6;  // iEffect of what heroes learn from
    auto& hero = heroOf(player, id);
    // The role can't be fed, and no hero may rise above the player's level.
    if (hero.f_IsRole() || hero.m_iLv >= player.level()) refuse(eOR_LevelLimit);
    int exp = 0;
    for (const auto& [stack, number] : food) {
        // Unused places among the four carry a stack of 0.
        if (!stack) continue;
        // take returns the kind of goods in the stack, which is what the table is asked for.
        const auto goods = tables::m_BaseGoodsSC.f_GetSC(player.take(kGoods, stack, number, eOR_ItemError));
        if (!goods || goods->iEffect != kHeroExp) refuse(eOR_ItemError);
        exp += goods->iEffectData * number;
    }
    // Each point of experience costs one unit of money: two goods of 500 give 1000 and cost 1000.
    player.pay(eUserAttr_Money, exp);
    hero.m_iExp = hero.m_iExp + exp;
    grow(player, hero);
}

void evolve(Player& player, i64 id) {
    const auto step = heroOf(player, id).f_GetNextEvolve();
    if (!step || heroOf(player, id).m_iLv < step->iNeedLv) refuse(eOR_LevelLimit);
    player.pay(eUserAttr_Money, step->iMoney);
    player.pay(Good, eCardRefineStone, step->iEvolvePill);
    payCopies(player, id, step->iNeedCardNum);
    // Looked up anew, because payCopies may have moved him.
    heroOf(player, id).m_iEvolveId = step->iId;
    player.did<EM_DailyTaskCondition::CardEnvolveUp>();
}

// Here the player's level has to suffice, whereas evolve asks for the hero's.
const AwakenCardDT& nextAwaken(Player& player, const CardPoolDT& hero) {
    const auto step = tables::m_AwakenCardSC.f_GetSC(hero.m_iLvAwaken + 1);
    if (!step || player.level() < step->iCardNeedLv) refuse(eOR_LevelLimit);
    return *step;
}

void wearAwakenEquip(Player& player, i64 id, u8 slot) {
    auto& hero = heroOf(player, id);
    const int item = nextAwaken(player, hero).iEquipID.at(slot);
    if (!item || hero.f_WearsAwakenEquip(slot)) refuse(eOR_AwakenEquipError);
    player.pay(AwakenEquip, item, 1);
    // Slots count from 0 and digits in the flag from 1. The item is used up, and this mark is what
    // remains of it.
    BitTools::CountDigit(hero.m_iFlagAwaken, slot + 1, 4);
}

void awaken(Player& player, i64 id) {
    const auto& step = nextAwaken(player, heroOf(player, id));
    const bool isRole = heroOf(player, id).f_IsRole();
    // An item of 0 means that this step needs nothing in that slot. The other slots have to be
    // filled before anything is paid.
    for (int slot = 0; slot < 4; ++slot)
        if (step.iEquipID.at(static_cast<std::size_t>(slot)) && !heroOf(player, id).f_WearsAwakenEquip(slot))
            refuse(eOR_AwakenEquipError);
    // The role pays twice the stones but no copies.
    player.pay(Good, eCardAwakenStone, step.iNeedGoods * (isRole ? 2 : 1));
    player.pay(eUserAttr_Money, step.iNeedMoeny);
    if (!isRole) payCopies(player, id, step.iNeedCard);
    auto& hero = heroOf(player, id);
    hero.m_iLvAwaken = step.iId;
    // The marks belong to the step just completed, so the next one starts with empty slots.
    hero.m_iFlagAwaken = 0;
    player.did<EM_DailyTaskCondition::CardAwake>();
}

// The fuller the bar, the better the odds of each try. A full one surely brings the level.
void trySky(Player& player, i64 id, int times) {
    constexpr int kMostTries = 100;
    auto& hero = heroOf(player, id);
    const auto step = tables::m_CardSkyDestinySC.f_GetSC(hero.uSkyDestinyLv + 1);
    if (!step || !player.isOpen(EM_SysOpenLevel::CardSky)) refuse(eOR_LevelLimit);
    if (times < 1 || times > kMostTries) refuse(eOR_ParamErr);
    std::vector<u8> gains;
    bool isUp = false;
    while (!isUp && std::ssize(gains) < times) {
        // One try in eight counts double.
        const int gain = step->iOnceUp * (player.random(8) == 0 ? 2 : 1);
        gains.push_back({static_cast<std::uint8_t>(gain)});
        hero.uSkyDestinyExp = std::min<int>(hero.uSkyDestinyExp + gain, step->iNeedExp);
        // The first band that reaches as far as the bar applies, so bands have to be in ascending
        // order: with ends at 50 and 100, a bar at 60 uses the second. Beyond the last band just a
        // full bar helps.
        const auto band = std::ranges::find_if(
            step->aBand, [&](const auto& each) { return hero.uSkyDestinyExp <= each.iNowExp; });
        isUp = hero.uSkyDestinyExp >= step->iNeedExp ||
               (band != step->aBand.end() && player.random(kAll) < band->iProbability);
    }
    // Only the tries made are paid for: if 10 were asked for and the fourth brings the level, at 5
    // stones each that is 20.
    const int stones = step->iGoodsNum * static_cast<int>(gains.size());
    player.pay(Good, eCardSkyPill, stones);
    if (isUp) {
        hero.uSkyDestinyLv = static_cast<std::int16_t>(hero.uSkyDestinyLv + 1);
        // Nothing in the bar carries over to the next level.
        hero.uSkyDestinyExp = 0;
        player.did<EM_DailyTaskCondition::CardSky>();
    }
    // The level doesn't show how many tries it took, so the stones are added up here for takeBack
    // to return.
    auto& spent = player.spentOn(id);
    spent.skyStones = spent.skyStones + stones;
    player.tell(SC_CardSkyDestiny, id, int{isUp}, listOf(gains));
}

void upgradeArtifact(Player& player, i64 id) {
    struct Cap {
        int level, artifact;
    };
    // The first row that the player's level reaches applies, so they go from high to low: level 67
    // allows artifacts up to 40. The last row fits any level from 0 and allows none, so a row is
    // found for each such level.
    constexpr Cap kCaps[]{{70, 50}, {65, 40}, {60, 30}, {0, 0}};
    auto& hero = heroOf(player, id);
    const auto cap =
        std::ranges::find_if(kCaps, [&](const Cap& each) { return player.level() >= each.level; });
    const auto step = tables::m_ArtifactSC.f_GetSC(hero.m_ArtifactLv + 1);
    if (!step || hero.m_ArtifactLv >= cap->artifact) refuse(eOR_LevelLimit);
    player.pay(Good, step->iItemId, step->iItemNum);
    hero.m_ArtifactLv = step->iId;
}

void callHeroes(Player& player, int kind, int number) {
    const auto fragment = tables::m_CardFragmentSC.f_GetSC(kind);
    // With less than 1 the price would be nothing or negative, and the upper bound keeps the
    // product below within limits.
    if (!fragment || number < 1 || number > 999) refuse(eOR_CardFragmentError);
    player.pay(CardFragment, kind, fragment->iNeedNum * number);
    player.give(Card, fragment->iNewCardId, number);
}

void transmigrate(Player& player, int target, std::span<const i64> copies) {
    const int kind = copies.empty() ? 0 : int{heroOf(player, copies[0]).m_iTempleteId};
    const auto row = tables::m_TransmigrationCardSC.f_GetSC(kind);
    // iCost is how many copies it takes, all of the kind of the first one.
    if (!row || row->iCost != std::ssize(copies) || !player.isOpen(EM_SysOpenLevel::TransmigrationCard))
        refuse(eOR_CardError);
    // The added separators give the first and last number a neighbour on both sides, so the
    // characters next to a match can be read without leaving the string.
    const auto targets = ';' + std::string(row->szCardTempId) + ';';
    const auto isEnd = [](char c) { return c == ';' || c == '#'; };
    const auto name = std::to_string(target);
    const auto at = targets.find(name);
    if (at == targets.npos || !isEnd(targets[at - 1]) || !isEnd(targets[at + name.size()]))
        refuse(eOR_CardError);
    for (const auto& [type, id, number] : thingsIn(row->szCost))
        player.pay(EM_ResourceType{type}, id, number);
    for (const auto id : copies) {
        const auto& copy = heroOf(player, id);  // the same one twice is gone already
        // kind comes from the first copy alone, so the others have to be compared with it.
        if (copy.m_iTempleteId != kind || !canBeSpent(player, copy)) refuse(eOR_CardError);
        player[kHeroes].remove(copy);
    }
    player.give(Card, target, 1);
}

void tellSkyStones(Player& player, i64 id) {
    // Going through heroOf refuses an id that isn't one of his heroes before spentOn is asked.
    player.tell(SC_CardCostHistory, int{player.spentOn(heroOf(player, id).iId).skyStones});
}
void tellSpent(Player& player, i64 id) {
    const auto& spent = player.spentOn(player.get(kEquips, id, eOR_EquipError).iId);
    player.tell(SC_EquipCostHistory, EquipCostHistoryMsg{spent.money, spent.sycee, spent.fragments});
}

// Has to run while the record still has its levels, so before it is removed or reset. With the
// fragments, a piece of kind 2005 gives back those numbered 3005.
template <class Record>
Things takeBack(Player& player, const Record& record, Giving giving) {
    constexpr int kFragments = 1000;  // from a piece to its fragments
    const Record* const records[]{&record};
    Returns returns(records, giving);
    const auto& spent = player.spentOn(record.iId);
    returns.f_Add(Good, eCardSkyPill, spent.skyStones);
    returns.f_Add(Money, eUserAttr_Money, spent.money);
    returns.f_Add(Money, eUserAttr_Sycee, spent.sycee);
    returns.f_Add(EquipFragment, record.m_iTempleteId + kFragments, spent.fragments);
    // Forgotten once it is counted, so that the same spending can't be returned a second time.
    player[kSpent].remove(spent);
    return returns.f_GetAll();
}

template <class Record>
void recycle(Player& player, const KeptList<Record>& list, const std::array<i64, 5>& ids, int refusal) {
    for (const auto id : ids) {
        // Unused places among the five ids are 0.
        if (!id) continue;
        const auto& record = player.get(list, id, refusal);
        // Decided when compiling: equipment has no f_IsRole, so for it the test of the camp drops
        // out.
        if constexpr (requires { record.f_IsRole(); })
            if (record.m_CardDT()->iCardCamp == eCardMain) refuse(refusal);
        if (player.isPlaced(id)) refuse(refusal);
        // Taken before the removal, after which record may no longer be used.
        const auto returns = takeBack(player, record, Giving::Recycle);
        player[list].remove(record);
        player.give(returns);
    }
}
void recycleSome(Player& player, u8 type, const std::array<i64, 5>& ids) {
    if (type == static_cast<int>(Card)) return recycle(player, kHeroes, ids, eOR_CardError);
    if (type == static_cast<int>(Equip)) return recycle(player, kEquips, ids, eOR_EquipError);
    refuse(eOR_ParamErr);
}

void makeNew(Player& player, u8 type, i64 id) {
    player.pay(eUserAttr_Sycee, GameConst::RebirthPrice);
    if (type == static_cast<int>(Card)) {
        auto& hero = heroOf(player, id);
        // The role may be made new where he stands, while other heroes must not be placed
        // anywhere.
        if (!hero.f_IsRole() && player.isPlaced(id)) refuse(eOR_CardError);
        const auto returns = takeBack(player, hero, Giving::Rebirth);
        // A copy, because the assignment below wipes the fields that are still needed after it.
        const CardPoolDT before = hero;
        hero = {.iId = before.iId,
                .m_iTempleteId = before.m_iTempleteId,
                .m_iLv = 1,
                .m_TacticalId = before.m_TacticalId};
        // The role keeps level and experience, which raiseLevel wouldn't let him regain with food.
        if (before.f_IsRole()) {
            hero.m_iLv = before.m_iLv;
            hero.m_iExp = before.m_iExp;
        }
        return player.give(returns);
    }
    if (player.isPlaced(id)) refuse(eOR_ParamErr);
    if (type == static_cast<int>(Equip)) {
        auto& equip = player.get(kEquips, id, eOR_EquipError);
        const auto returns = takeBack(player, equip, Giving::Rebirth);
        // The new value is complete before it is assigned, so it can still read the old id and
        // kind. The other fields fall back to their defaults.
        equip = {.iId = equip.iId, .m_iTempleteId = equip.m_iTempleteId, .m_lvIntensify = 1};
        return player.give(returns);
    }
    if (type != static_cast<int>(Treasure)) refuse(eOR_ParamErr);
    auto& treasure = player.get(kTreasures, id, eOR_TreasureError);
    // Treasures bypass takeBack, so no spentOn record is read or removed for them.
    const Returns returns(treasure);
    treasure = {
        .iId = treasure.iId, .m_iTempleteId = treasure.m_iTempleteId, .m_iNum = 1, .m_lvIntensify = 1};
    player.give(returns.f_GetAll());
}

const Feature heroes{{CS_CardLvUp, raiseLevel},
                     {CS_CardSynthesis, callHeroes},
                     {CS_CardEvolve, evolve},
                     {CS_CardAwakenEquip, wearAwakenEquip},
                     {CS_CardAwaken, awaken},
                     {CS_CardSkyDestiny, trySky},
                     {CS_CardArtifactUpgrade, upgradeArtifact},
                     {CS_CardTransmigration, transmigrate},
                     {CS_CardCostHistory, tellSkyStones},
                     {CS_EquipCostHistory, tellSpent},
                     {CS_Recycle, recycleSome},
                     {CS_Rebirth, makeNew}};
}  // namespace
