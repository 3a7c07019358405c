#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/ui/UIPart.h"
#include "tables/PropertyBonus.h"

// A number as the player reads it, and what the next step makes of it.
struct StatStep {
    std::string text, value, next;
};
// Shows them in `StatSteps`.
void f_SetSteps(UIPart& part, std::string_view list, std::vector<StatStep> steps);
// What adds to a strength, in a `StatRow`.
void f_ShowBonus(UIPart& cell, const PropertyBonus& bonus);
