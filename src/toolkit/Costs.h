#pragma once
#include <vector>

#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"

// Some of a thing that a step takes.
struct Cost {
    Cost(EM_ResourceType type, int id, int num, int lackingText = 0);

    ResourceCommonDT resource;
    int has;          // of it, that he can spend
    int lackingText;  // what he reads who has less

    bool f_IsEnough() const { return has >= resource.mResourceNum; }
};
using Costs = std::vector<Cost>;

// Shows them in a `CostList`. A touch leads to where he gets more.
void f_SetCosts(UIPart& part, std::string_view list, const Costs& costs);
// The button of a step that costs that: grey as long as he can't pay it, or something else is in its way.
void f_SetStep(UIPart& part, std::string_view button, const Costs& costs, std::string whyNot = {});
// Whether he can pay them all. If not, he is told what he lacks first, and shown where to get it.
bool f_CheckCosts(const Costs& costs);
