/*
 * Fills rows with stats, one for each step in f_SetSteps and a single cell in f_ShowBonus.
 */
#include "core/ui/StatSteps.h"

#include "core/ui/UITexts.h"

// The + before the lambda makes it a plain function pointer, so it can't capture anything.
void f_SetSteps(UIPart& part, std::string_view list, std::vector<StatStep> steps) {
    part.f_Fill(
        list, std::move(steps), +[](UIPart& row, const StatStep& step) {
            row.f_Set("", "text", step.text);
            row.f_Set("", "value", step.value);
            row.f_Set("", "next", step.next);
        });
}

void f_ShowBonus(UIPart& cell, const PropertyBonus& bonus) {
    cell.f_SetText("", f_GetProName(bonus.iProId));
    cell.f_Set("", "value", "+" + f_GetPercentagePro(bonus.iProId, bonus.iPro));
}
