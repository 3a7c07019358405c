#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/StatSteps.h"
#include "core/ui/UIFramwork.h"
#include "heroes/TeamPool.h"
#include "tables/PropertyBonus.h"

// What the pages of one piece of equipment and of one treasure have in common. Their templates are made of
// GearPage.qml.

// The piece itself, and who wears it.
void f_ShowGearHead(UIPart& page, EM_ResourceType type, int templateId, std::int64_t id, int part);

// What a piece gives, and what the next step adds to it.
StatStep f_GetStep(const PropertyBonus& now, int gain);

// The next piece of that kind that the hero wears, in either direction.
int f_GetNextPart(const TeamPoolDT& place, int part, int step);
// Leads to the other pieces for that part, if there are any.
void f_ChangeGear(UIFramwork& page, const TeamPoolDT& place, int part);
// Leaves the page of a piece that the hero has taken off.
void f_LeaveTakenOff(UIFramwork& page, int part);

// A success that everybody sees and hears.
void f_Cheer(UIPart& page, const char* light, const char* sound);
