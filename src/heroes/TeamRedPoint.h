#pragma once
#include "heroes/TeamPool.h"

// What the player can do to make his lineup stronger: the red dots around it.

// Anything at all, for the button of the lineup.
bool f_CheckRedPoint();
// Heroes who stand by: whether a place has opened, and whether there is somebody for one.
int f_GetForceOpenLevel(int place);
bool CheckForceItemIsOpen(int place);
bool f_CheckForceRedPoint();
// One place of the lineup; null when nobody stands there.
bool f_CheckTeamPoolDTRedPoint(const TeamPoolDT* place, int position);

// Either of the two below.
bool f_CheckTeamCardRedPoint(const CardPoolDT& hero);
bool f_CheckTeamCardIsCanLvUp(const CardPoolDT& hero);
bool f_CheckTeamCardIsCanEnvolve(const CardPoolDT& hero);

// A part of what a hero wears; null when it is empty.
struct PartRedPoint {
    bool canIntensify = false;
    bool canEquipBetter = false;
    bool canRefine = false;
};
PartRedPoint f_CheckTeamEquipRedPoint(const EquipPoolDT* piece, int part);
PartRedPoint f_CheckTeamTreasureRedPoint(const TreasurePoolDT* treasure, int part);
// What would make them stronger right now. Silver would, when he can't pay the next level of what they wear.
struct WaysToGrow {
    bool lineup = false, heroes = false, equips = false, silver = false;
};
WaysToGrow f_GetWaysToGrow();
// Whether it is worn, and can be strengthened.
bool f_CheckWornRedPoint(const EquipPoolDT& piece);
bool f_CheckWornRedPoint(const TreasurePoolDT& treasure);
