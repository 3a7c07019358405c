/*
 * Answers client requests to strengthen, refine, star up, compose, melt and sell a player's
 * equipment, treasures and awakening items. Requests come in through the table at the end, which
 * ties them to their handlers. A handler that improves something finds the piece among the
 * player's rows, derives the table row of the next step from its present level and its kind,
 * colour or quality, takes the price and changes the piece in place. What isn't allowed ends in
 * refuse, and the code after it counts on not being reached. What strengthen and raiseStar cost is
 * also added up in spentOn.
 */
#include "core/data/Quality.h"
#include "equipment/AwakenEquipPool.h"
#include "equipment/EquipFragmentPool.h"
#include "equipment/TransmigrationTreasure.h"
#include "standin/Feature.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/TaskTables.h"

// What makes equipment, treasures and awakening items better.
namespace {
using enum EM_DailyTaskCondition;

// For ids that must have a row: a missing one refuses the request, so callers use the reference
// without a check. Where a missing row just means that the top is reached, the code calls f_GetSC
// itself.
template <class Row>
const Row& rowOf(const Table<Row>& table, int id) {
    const auto row = table.f_GetSC(id);
    if (!row) refuse(eOR_NotDT);
    return *row;
}
const EquipDT& rowOf(const EquipPoolDT& piece) { return rowOf(tables::m_EquipSC, piece.m_iTempleteId); }

// One level in ten is followed by another for nothing.
void strengthen(Player& player, i64 id, i16 target) {
    constexpr int kLucky = 10;
    auto& piece = player.get(kEquips, id, eOR_EquipError);
    auto& steps = tables::m_EquipIntensifyConsumeSC;
    // A target at or below the present level is refused too, so the loop runs at least once. At
    // player level 20 a piece can reach 40, if the table has that many steps.
    if (target <= piece.m_lvIntensify || target > std::min<int>(steps.size(), 2 * player.level()))
        refuse(eOR_LevelLimit);
    // Prices stand in one column for each colour, beginning with green; lower colours share the
    // first column.
    const auto column = static_cast<std::size_t>(std::max(0, rowOf(piece).iColour - EM_Important::Green));
    auto& spent = player.spentOn(id);
    EquipIntensifyMsg gain{id, {}, {}};
    while (piece.m_lvIntensify < target) {
        const int price = rowOf(steps, piece.m_lvIntensify + 1).iCost.at(column);
        player.pay(eUserAttr_Money, price);
        spent.money = spent.money + price;
        gain.realTimes = gain.realTimes + 1;
        piece.m_lvIntensify = piece.m_lvIntensify + 1;
        // No luck is drawn once the target is reached, so a free level can't carry the piece past
        // it.
        if (piece.m_lvIntensify == target || player.random(100) >= kLucky) continue;
        gain.critTimes = gain.critTimes + 1;
        piece.m_lvIntensify = piece.m_lvIntensify + 1;
    }
    // From level 5 to 8 with luck on the first step, the player pays for 6 and 8 and gets 7 free:
    // realTimes is 2 and critTimes 1. Only the paid steps count as deeds.
    player.tell(SC_EquipIntensify, gain);
    player.did<EquipIntensify>(gain.realTimes);
}

// Turns stones into experience first and then experience into levels, so one request can raise
// several levels. refine comes here with a span of one stone.
void refineWith(Player& player, i64 id, std::span<const EquipPool::Stones> stones) {
    constexpr int kRefineStone = 7, kMost = 50;
    if (!player.isOpen(EM_SysOpenLevel::EquipRefine)) refuse(eOR_LevelLimit);
    auto& piece = player.get(kEquips, id, eOR_EquipError);
    const int colour = rowOf(piece).iColour;
    if (piece.m_lvRefine >= kMost) refuse(eOR_LevelLimit);
    for (const auto& [kind, number] : stones) {
        const auto& goods = rowOf(tables::m_BaseGoodsSC, kind);
        if (goods.iEffect != kRefineStone) refuse(eOR_ItemError);
        player.pay(EM_ResourceType::Good, kind, number);
        piece.m_iexpRefine = piece.m_iexpRefine + number * goods.iEffectData;
    }
    const int before = piece.m_lvRefine;
    while (piece.m_lvRefine < kMost) {
        // Colour 4 at level 12 looks for row 4013. What is left after the last level stays on the
        // piece for the next time.
        const int need = rowOf(tables::m_EquipConsumeSC, colour * 1000 + piece.m_lvRefine + 1).iRefineExp;
        if (piece.m_iexpRefine < need) break;
        piece.m_iexpRefine = piece.m_iexpRefine - need;
        piece.m_lvRefine = piece.m_lvRefine + 1;
    }
    // Stones that don't suffice for a level still count as one refinement.
    player.did<EquipRefine>(std::max<int>(1, piece.m_lvRefine - before));
}
void refine(Player& player, i64 id, const EquipPool::Stones& stones) { refineWith(player, id, {&stones, 1}); }

// An attempt that fails brings luck for the next.
void raiseStar(Player& player, i64 id, u8 cost) {
    constexpr int kLuck = 30, kLuckStep = 150, kRateForLuck = 500, kCertain = 10000;
    if (!player.isOpen(EM_SysOpenLevel::EquipUpStar)) refuse(eOR_LevelLimit);
    auto& piece = player.get(kEquips, id, eOR_EquipError);
    // Kind 1203 with 2 stars looks for row 120303. No row means that the piece has its last star.
    const auto next = tables::m_EquipUpStarSC.f_GetSC(piece.m_iTempleteId * 100 + piece.m_sstars + 1);
    if (!next) refuse(eOR_LevelLimit);
    const auto pay = [&](EM_ResourceType type, int kind, int number, auto& spent) {
        // A number below 1 in the row means that the star can't be paid for in this way.
        if (number < 1) refuse(eOR_ParamErr);
        player.pay(type, kind, number);
        spent = spent + number;
    };
    auto& spent = player.spentOn(id);
    if (cost == EquipPool::Money)
        pay(EM_ResourceType::Money, eUserAttr_Money, next->iSilverNum1, spent.money);
    else if (cost == EquipPool::Sycee)
        pay(EM_ResourceType::Money, eUserAttr_Sycee, next->iGoldNum2, spent.sycee);
    else
        pay(EM_ResourceType::EquipFragment, next->iDebrisId, next->iDebrisNum, spent.fragments);
    // Counted before the draw, so a failed attempt is a deed as well.
    player.did<CardUpStar>();

    // Luck is divided in whole numbers, so it helps in steps: 30 for a failure makes 150 after
    // five, which adds 500 of 10000, or 5 percent. Four failures add nothing yet.
    if (player.random(kCertain) >= next->iInitial + piece.m_slucky / kLuckStep * kRateForLuck) {
        piece.m_slucky = piece.m_slucky + kLuck;
        return;
    }
    const bool isLucky = player.random(kCertain) < next->iCriticalHitsOdds;
    piece.m_sexpStars = piece.m_sexpStars + next->iBasicExp * (isLucky ? next->iCriticalHitsResult : 1);
    // A success that doesn't fill the star keeps both its experience and the luck. When the star
    // is reached both go back to 0, and experience beyond the need is dropped.
    if (piece.m_sexpStars < next->iUpExp) return;
    piece.m_sstars = piece.m_sstars + 1;
    piece.m_sexpStars = piece.m_slucky = 0;
}

void compose(Player& player, int fragment, int count) {
    const auto& row = rowOf(tables::m_EquipFragmentsSC, fragment);
    // Checked before the price is multiplied out, so a count of zero or less can't turn the
    // payment around.
    if (count < 1 || count > 999) refuse(eOR_ParamErr);
    player.pay(EM_ResourceType::EquipFragment, fragment, count * row.iBondNum);
    player.give(EM_ResourceType::Equip, row.iDstEquipId, count);
}

// Takes one that the player can spare, and gives its kind.
const TreasureDT& spend(Player& player, std::int64_t id) {
    auto& own = player.get(kTreasures, id, eOR_TreasureError);
    if (!own.f_CheckTreasureCanConsume() || player.isPlaced(id)) refuse(eOR_TreasureError);
    const auto& row = rowOf(tables::m_TreasureSC, own.m_iTempleteId);
    own.m_iNum = own.m_iNum - 1;
    if (own.m_iNum < 1) player[kTreasures].remove(own);
    return row;
}

void feed(Player& player, i64 id, const std::array<i64, 5>& food) {
    int exp = 0;
    for (const auto& other : food) {
        // A treasure can't eat itself. A 0 among the five is an empty place; an id given twice
        // takes two from its stack.
        if (other == id) refuse(eOR_TreasureError);
        if (other) exp += spend(player, other).iExp;
    }
    player.pay(eUserAttr_Money, exp);
    // Looked up after the food is gone, so no reference to it is held while rows are removed.
    auto& treasure = player.get(kTreasures, id, eOR_TreasureError);
    const int quality = rowOf(tables::m_TreasureSC, treasure.m_iTempleteId).iImportant;
    // Reads the level anew at each call, which lets the loop below walk up the table: quality 5 at
    // level 9 gives row 5010, then 5011. The loop ends when experience runs short or the table
    // does.
    const auto next = [&] {
        return tables::m_TreasureUpConsumeSC.f_GetSC(quality * 1000 + treasure.m_lvIntensify + 1);
    };
    if (!exp || !next()) refuse(eOR_LevelLimit);
    treasure.m_ExpIntensify = treasure.m_ExpIntensify + exp;
    for (auto step = next(); step && treasure.m_ExpIntensify >= step->iIntensifyExp; step = next()) {
        treasure.m_ExpIntensify = treasure.m_ExpIntensify - step->iIntensifyExp;
        treasure.m_lvIntensify = treasure.m_lvIntensify + 1;
    }
    player.did<TreasureIntensify>();
}

void refineTreasure(Player& player, i64 id) {
    auto& treasure = player.get(kTreasures, id, eOR_TreasureError);
    const int kind = treasure.m_iTempleteId;
    // Without a row for the next level there is nothing to refine to, and rowOf refuses.
    const auto& next = rowOf(tables::m_TreasureRefineConsumeSC, kind * 100 + treasure.m_lvRefine + 1);
    player.pay(eUserAttr_Money, next.iGoldNum);
    player.pay(EM_ResourceType::Good, next.iRefinePillId, next.iRefineNum);
    treasure.m_lvRefine = treasure.m_lvRefine + 1;  // first, or it could be taken for a copy of itself
    player.pay(EM_ResourceType::Treasure, kind, next.iTreasureNum);
    player.did<TreasureRefine>();
}

// Copies of one treasure become a fragment of a better one.
void melt(Player& player, int offer, std::span<const i64> copies) {
    constexpr int kQuality = 5, kFood = 5002;
    const auto& row = rowOf(tables::m_TransmigrationTreasureSC, offer);
    if (!player.isOpen(EM_SysOpenLevel::TransmigrationTreasure)) refuse(eOR_LevelLimit);
    if (std::cmp_not_equal(copies.size(), row.iCost)) refuse(eOR_TreasureError);
    RowRef<TreasureDT> kind = nullptr;
    for (const auto& copy : copies) {
        const auto& spent = spend(player, copy);
        // Compares addresses, which works because spend gives the table's own row for a kind. The
        // first copy sets the kind that the others must match.
        if (spent.iImportant != kQuality || spent.iId == kFood || (kind && kind != &spent))
            refuse(eOR_TreasureError);
        kind = &spent;
    }
    player.pay(thingsIn(row.szCost));
    player.give(EM_ResourceType::TreasureFragment, offer, 1);
}

void composeAwaken(Player& player, int item, int count) {
    const auto& row = rowOf(tables::m_AwakenEquipSC, item);
    // An item whose first part is 0 has no recipe. Later parts may be 0 and are skipped.
    if (count < 1 || count > 999 || !row.aSynthesis[0].iSynthesisId) refuse(eOR_ParamErr);
    for (const auto& [part, number] : row.aSynthesis)
        if (part) player.pay(EM_ResourceType::AwakenEquip, part, count * number);
    player.pay(eUserAttr_Money, count * row.iMoenyNum);
    player.give(EM_ResourceType::AwakenEquip, item, count);
}

void sellAwaken(Player& player, i64 stack, int count) {
    // The request names a stack, so its kind, and with it the price, is known only from what take
    // gives back.
    const int item = player.take(kAwakenEquips, stack, count, eOR_AwakenEquipError);
    player.give(EM_ResourceType::Money, eUserAttr_GodSoul,
                count * rowOf(tables::m_AwakenEquipSC, item).iResolveCount);
}

// The handlers are hidden in this file's unnamed namespace, so a new one has to be entered here to
// be reached.
const Feature equipment{{CS_EquipIntensifyOneKey, strengthen},
                        {CS_EquipRefine, refine},
                        {CS_EquipRefineOnekey, refineWith},
                        {CS_EquipStarsup, raiseStar},
                        {CS_EquipSynthesis, compose},
                        {CS_TreasureIntensify, feed},
                        {CS_TreasureRefine, refineTreasure},
                        {CS_TreasureTransmigration, melt},
                        {CS_AwakenEquipSynthesis, composeAwaken},
                        {CS_AwakenEquipSell, sellAwaken}};
}  // namespace
