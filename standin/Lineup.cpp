/*
 * Sets up a new player's lineup and answers the commands that change it. Heroes for the lineup and
 * for the reinforcements both pass `mayStand`, so the two share one rule on who may stand.
 * Equipment and treasures differ only in their parts and tables and end in `wear`, which `wearAll`
 * reaches through the two handlers for single pieces.
 */
#include "core/ui/SystemOpen.h"
#include "standin/Feature.h"
#include "tables/EquipTables.h"
#include "tables/TaskTables.h"

// Who stands in the lineup, what he wears there, and who stands by.
namespace {
void begin(Player& player) {
    // `setOrder` only rearranges what is stored, so these six numbers stay the set that a later
    // order must consist of.
    player[kOrder] = ClothArrayData::Order{u8{0}, u8{1}, u8{2}, u8{3}, u8{4}, u8{5}};
    player[kLineup].add({.iId = {eFormationPos_Main}, .m_iCardId = player.hero().iId});
}

// A place has a record from the first hero on. What is worn there stays when another one takes it.
TeamPoolDT& placeOf(Player& player, int position) { return player[kLineup].findOrAdd(position); }

// Nobody can be in two places, and neither can two heroes of a kind.
void mayStand(Player& player, std::int64_t hero) {
    // 0 leaves the spot empty, which breaks no rule.
    if (!hero) return;
    const int kind = player.get(kHeroes, hero, eOR_CardError).m_iTempleteId;
    // The hero himself is of his own kind, so this also finds him if he already stands somewhere.
    // Callers must therefore empty the spot they are about to fill.
    for (const auto& other : player[kHeroes])
        if (other.m_iTempleteId == kind && player.isPlaced(other.iId)) refuse(eOR_CardError);
}

void placeHero(Player& player, u8 position, i64 hero) {
    if (position == eFormationPos_Main || position > eFormationPos_Assist5) refuse(eOR_CardError);
    if (!player.isOpen(f_GetTeamPosSystem(position))) refuse(eOR_CardError);
    auto& place = placeOf(player, position);
    // Emptied before the check, or a hero could not be replaced by another of his kind. The
    // reference stays good because nothing below adds a record to the lineup.
    place.m_iCardId = 0;
    mayStand(player, hero);
    place.m_iCardId = hero;
}

void standBy(Player& player, u8 position, i64 hero) {
    constexpr int kLevelsBetween = 5;
    auto& heroes = player[kReinforcements];
    // Spot 0 opens at the base level and each further one 5 levels later: with a base of 40, spot
    // 3 opens at 55.
    const int opens = player.opensAt(EM_SysOpenLevel::OpenReinforceLevel) + position * kLevelsBetween;
    if (position >= heroes.size() || player.level() < opens) refuse(eOR_CardError);
    heroes[position] = 0;
    mayStand(player, hero);
    heroes[position] = hero;
    if (hero) player.did<EM_DailyTaskCondition::Reinforce>();
}

// Puts a piece on, or takes the part off with 0. Who wore it before goes without.
template <class Record, class Row>
void wear(Player& player, const KeptList<Record>& list, const Table<Row>& rows, int position,
          std::int64_t piece, int part, int refusal) {
    auto& place = player.get(kLineup, position, refusal);
    if (piece) {
        const auto row = rows.f_GetSC(player.get(list, piece, refusal).m_iTempleteId);
        if (!row || row->iSite != part) refuse(refusal);
        // This goes over the target place as well, so it has to come before the piece is written
        // there, or it would wipe it out again.
        for (auto& other : player[kLineup]) std::ranges::replace(other.m_aEqupId, i64{piece}, i64{0});
    }
    // Parts count from 1, slots from 0.
    place.m_aEqupId.at(static_cast<std::size_t>(part - 1)) = piece;
}

void wearEquip(Player& player, u8 position, i64 piece, u8 part) {
    if (part < eEquipPart_Weapon || part > eEquipPart_Belt) refuse(eOR_EquipError);
    wear(player, kEquips, tables::m_EquipSC, position, piece, part, eOR_EquipError);
}
void wearTreasure(Player& player, u8 position, i64 piece, u8 part) {
    if (part != eEquipPare_MagicLeft && part != eEquipPare_MagicRight) refuse(eOR_TreasureError);
    wear(player, kTreasures, tables::m_TreasureSC, position, piece, part, eOR_TreasureError);
}
void wearAll(Player& player, u8 position, const TeamPool::Parts& pieces) {
    // A 0 in `pieces` is skipped and leaves that part as it is, whereas 0 sent for a single part
    // takes it off.
    for (std::uint8_t part = eEquipPart_Weapon; part <= eEquipPare_MagicRight; ++part)
        if (const auto piece = pieces[part - 1U]; piece)
            (part <= eEquipPart_Belt ? wearEquip : wearTreasure)(player, position, piece, {part});
}

void setOrder(Player& player, const ClothArrayData::Order& order) {
    // {1, 0, 2, 3, 4, 5} passes, but {0, 0, 2, 3, 4, 5} is refused, as it has 0 twice and lacks 1.
    if (!std::ranges::is_permutation(order, player[kOrder])) refuse(eOR_ParamErr);
    player[kOrder] = order;
}

const Feature lineup{{RoleMade, begin},
                     {CS_FormationChangeCard, placeHero},
                     {CS_ReinforceFight, standBy},
                     {CS_FormationChangeEquip, wearEquip},
                     {CS_FormationChangeTreasure, wearTreasure},
                     {CS_FormationChangeEquipOneKey, wearAll},
                     {CS_FightPos, setOrder}};
}  // namespace
