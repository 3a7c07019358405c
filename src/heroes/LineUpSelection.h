#pragma once
#include "heroes/TeamPool.h"

// What the player has touched last on the lineup page, for the pages that change it.
struct LineUpSelection {
    static inline int CurrentSelectCardPos = eFormationPos_Main;
    static inline int CurrentSelectEquipPart = eEquipPart_Weapon;
    static inline int CurrentSelectReinforcePos = -1;  // none: a place of the lineup

    // Who stands there, or null.
    static const CardPoolDT* f_GetHero();
};
