#pragma once
#include <cstdint>
#include <functional>

struct EquipPoolDT;
struct TreasurePoolDT;

// Lets this thread find what heroes wear elsewhere than in the player's pools meanwhile: a server in the
// game's process has things of its own. Each function gives null for an unknown id.
class UseThings {
public:
    UseThings(std::function<const EquipPoolDT*(std::int64_t)> equip,
              std::function<const TreasurePoolDT*(std::int64_t)> treasure);
    UseThings(const UseThings&) = delete;
    ~UseThings();

    std::function<const EquipPoolDT*(std::int64_t)> equip;
    std::function<const TreasurePoolDT*(std::int64_t)> treasure;

private:
    const UseThings* before_;
};
