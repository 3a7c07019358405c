#pragma once

// Adds a value to one property of a hero.
struct PropertyBonus {
    int iProId;  // an EM_RoleProperty, 0 = none
    int iPro;
};
