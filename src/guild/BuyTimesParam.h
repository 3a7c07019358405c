#pragma once
#include "core/ui/PageCall.h"

enum class EM_BuyTimesType { Dungeon, CrossServerBattle = 2, ChaosBattle };

// What "LegionDungeonBuyPage" sells: more attempts in one of these modes.
struct BuyTimesParam {
    static constexpr std::string_view page = "LegionDungeonBuyPage";
    EM_BuyTimesType type = EM_BuyTimesType::Dungeon;
};
