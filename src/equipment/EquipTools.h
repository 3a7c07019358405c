#pragma once
#include <array>
#include <string>

#include "equipment/EquipPool.h"
#include "equipment/TreasurePool.h"
#include "heroes/RoleProperty.h"
#include "tables/RowRef.h"

// What equipment and treasures cost to improve, and what they do for who wears them.

// Strengthening: how far the player's level lets it go, and the money for so many levels, or 0 when the table
// ends before.
int f_GetEquipIntenMax();
int f_GetEquipIntenCon(const EquipPoolDT& piece, int times);

// Refining: the stones by their ids, what each brings, the highest level, and the experience from a level to
// the next by quality; 0 beyond the last.
constexpr std::size_t kRefineStones = 4;
std::vector<int> f_GetRefineStones();
int f_GetRefineStoneExp(int stone);
std::string f_GetExpText(int exp);  // of a stone, or of a treasure that is fed to another
// Which of his stones bring at least that much together. The strongest go first.
std::vector<EquipPool::Stones> f_ChooseRefineStones(std::int64_t exp);
constexpr int kRefineMost = 50;
int f_GetEquipRefineExp(int colour, int refineLv);
bool f_CheckEquipRefine(const EquipPoolDT& piece);  // whether his stones suffice for the next level

// Stars, for the two best qualities. The row of the next one, or of the last when the piece has all.
int f_GetEquipStarMax(int colour);
RowRef<EquipUpStarDT> f_GetEquipUpStar(const EquipPoolDT& piece);
std::string f_GetStarSucRate(const EquipPoolDT& piece);  // in words

// The step to a strengthened level of treasures of a quality, and the highest one.
RowRef<TreasureUpConsumeDT> f_GetTreasureUpDT(int important, int level);
int f_GetTreasureIntenManx(int important);
// The step to the next refine level.
RowRef<TreasureRefineConsumeDT> f_GetTreasureRefinePillNum(const TreasurePoolDT& treasure);

// What the levels give. A treasure may have a second property, and so has refining.
using TwoProperties = std::array<PropertyBonus, 2>;
PropertyBonus f_GetEquipIntenPro(const EquipPoolDT& piece);
TwoProperties f_GetEquipRefinePro(const EquipPoolDT& piece);
PropertyBonus f_GetEquipStarPro(const EquipPoolDT& piece);
PropertyBonus f_GetEquipNextStarPro(const EquipPoolDT& piece);  // on the way to the next star
TwoProperties f_GetTreasurePro(const TreasurePoolDT& treasure);
TwoProperties f_GetTreasureRefinePro(const TreasurePoolDT& treasure);

// The strength that a piece is worn for, with all that has been put into it.
int f_GetEquipPro(const EquipPoolDT& piece);
// All that a piece does for a hero, and all that he wears, with sets and masters.
RoleProperty f_DispEquip(const EquipPoolDT& piece);
RoleProperty f_DispWorn(const TeamPoolDT& place);

// What the next strengthening master of treasures gives, in words. For one that nobody wears, its own level
// counts.
std::string f_GetTreasureIntenMaster(const TreasurePoolDT& treasure);

// Whether there is a piece for a part that nobody wears, of a higher quality than that.
bool f_CheckHasEquipLeft(int part, int curColor = 0);
