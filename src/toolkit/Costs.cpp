/*
 * Compares what a step takes with what the player holds and puts the outcome into widgets. The
 * holding is read once, when a Cost is built, and the list, the button and the check all judge by
 * that stored number. So the Costs have to be built anew after he has gained or spent something.
 */
#include "toolkit/Costs.h"

#include <algorithm>

#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "toolkit/GetWayPageParam.h"

namespace {
void showCost(UIPart& cell, const Cost& cost) {
    const auto& resource = cost.resource;
    const auto need = f_CountToChineseStr(resource.mResourceNum);
    const bool isMoney = resource.mResourceType == EM_ResourceType::Money;
    cell.f_SetResource("Icon", resource);
    cell.f_Set("Icon", "count", "");
    // Money shows the need alone. Other things show the holding before the need: has 3 and a need
    // of 5 stand on either side of the slash.
    cell.f_SetText("Num", f_GetEnoughText(cost.f_IsEnough(),
                                          isMoney ? need : f_CountToChineseStr(cost.has) + '/' + need));
    cell.f_RegClickEvent({{"Icon", GetWayPageParam{cost.resource.mResourceType, cost.resource.mResourceId}}});
}
}  // namespace

Cost::Cost(EM_ResourceType type, int id, int num, int lackingText)
    : resource(type, id, num), has(f_GetGoodNum(type, id)), lackingText(lackingText) {}

void f_SetCosts(UIPart& part, std::string_view list, const Costs& costs) {
    part.f_Fill(list, costs, showCost);
}

void f_SetStep(UIPart& part, std::string_view button, const Costs& costs, std::string whyNot) {
    // An empty list counts as payable, because all_of holds for no elements.
    part.f_SetWhyNot(button, std::move(whyNot), std::ranges::all_of(costs, &Cost::f_IsEnough));
}

bool f_CheckCosts(const Costs& costs) {
    const auto lacking = std::ranges::find_if_not(costs, &Cost::f_IsEnough);
    if (lacking == costs.end()) return true;
    const auto& resource = lacking->resource;
    // A lackingText of 0 skips the message, but the page with the ways opens all the same.
    if (lacking->lackingText) Ui_Trip(tr(lacking->lackingText));
    f_OpenPage(GetWayPageParam{resource.mResourceType, resource.mResourceId});
    return false;
}
