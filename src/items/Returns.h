#pragma once
#include <span>
#include <vector>

#include "core/data/ResourceCommonDT.h"

struct CardPoolDT;
struct EquipPoolDT;
struct TreasurePoolDT;

// What the player gets back for those that he gives up, or for one that he makes as new. The server alone
// knows what else was spent on them: sky destiny pills on heroes, money and fragments on equipment.
enum class Giving { Recycle, Rebirth };

// The silver that a hero's evolution has cost: a rebirth doesn't give it back.
int f_GetEvolutionMoney(const CardPoolDT& hero);

class Returns {
public:
    Returns() = default;
    Returns(std::span<const CardPoolDT* const> heroes, Giving giving);
    Returns(std::span<const EquipPoolDT* const> equips, Giving giving);
    explicit Returns(const TreasurePoolDT& treasure);

    // Of each thing there is one entry.
    void f_Add(EM_ResourceType type, int id, std::int64_t num);
    const std::vector<ResourceAwardMsg>& f_GetAll() const { return things_; }

private:
    std::vector<ResourceAwardMsg> things_;
};
