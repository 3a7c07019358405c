#include "core/ui/StatSteps.h"

void f_SetSteps(UIPart& part, std::string_view list, std::vector<StatStep> steps) {
    part.f_Fill(
        list, std::move(steps), +[](UIPart& row, const StatStep& step) {
            row.f_Set("", "text", step.text);
            row.f_Set("", "value", step.value);
            row.f_Set("", "next", step.next);
        });
}
