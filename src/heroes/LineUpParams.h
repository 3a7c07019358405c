#pragma once
#include "core/ui/PageCall.h"
#include "heroes/TeamPool.h"

struct LineUpPageParam {
    static constexpr std::string_view page = "LineUpPage";
    static constexpr int kReinforcements = 7;
    int position = 0;  // of the hero to begin with, or the reinforcements

    static LineUpPageParam f_From(const Value& given) { return {given.valueOr(0)}; }
};

// The place for which "SelectCardPage" offers heroes.
struct SelectCardParam {
    static constexpr std::string_view page = "SelectCardPage";
    int position = eFormationPos_Main;
    int standBy = -1;  // or the place among those who stand by

    const CardPoolDT* f_GetHero() const;  // who stands there, or null
};

// The hero and the part for which "SelectEquipPage" offers equipment or treasures.
struct SelectEquipParam {
    static constexpr std::string_view page = "SelectEquipPage";
    int position = eFormationPos_Main;
    int part = eEquipPart_Weapon;
};

struct StrengthenMasterParam {
    static constexpr std::string_view page = "StrengthenMasterPage";
    int position = eFormationPos_Main;  // of the hero
};
