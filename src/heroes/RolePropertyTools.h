#pragma once
#include <string>
#include <vector>

#include "heroes/CardPoolDT.h"
#include "heroes/RoleProperty.h"

// How strong a hero is with all that makes him stronger. `worn` is what his equipment and treasures add.
RoleProperty f_Disp(const CardPoolDT& hero, const RoleProperty& worn = {});

// What a hero has of himself, whoever stands beside him, and by his level and evolution alone.
RoleProperty f_GetOwnProperty(const CardPoolDT& hero);
RoleProperty f_GetBaseEvolevProperty(const CardPoolDT& hero);
// What the heroes of a lineup give each other: talents, and the auras of their camps.
RoleProperty f_GetTeamProperty(const CardPoolDT& hero, const std::vector<const CardPoolDT*>& lineup);
// What the sky destiny adds at a level.
RoleProperty f_CountSkyDesnityForSkyLevel(int level);
// What the lineup gains by so many heroes of a camp.
RoleProperty f_GetAuraProperty(int camp, int heroes);
// What the battle formations add to each hero, up to the star lit last.
RoleProperty f_GetDestinyAddProperty(int lastStar);
// The best tactic of his kind, if it is one of the last ten that were learned.
RoleProperty f_GetTacticalProperty(const CardPoolDT& hero, i32 learned);
// What a month card adds to each hero, by its EM_MonthCardType.
RoleProperty f_GetMonthCardProperty(int card);

// Lets the player read what has changed.
void f_ShowChange(const RoleProperty& before, const RoleProperty& after);

// "Công +5%, HP +120"
std::string f_GetProText(const RoleProperty& property);
