/*
 * Draws a progress bar with its award boxes. f_ShowBoxes asks the box function for each number,
 * has f_ShowBox draw the state, places the box along the bar and lets a click open its award page.
 */
#include "toolkit/BoxCommonItem.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/ui/UIPart.h"

void f_ShowBox(UIPart& page, std::string_view widget, EM_BoxType type, EM_AwardGetState state,
               std::string_view text) {
    page.f_SetActive(widget, state != EM_AwardGetState::Invalid);
    if (state == EM_AwardGetState::Invalid) return;
    page.f_SetReddot(widget, state == EM_AwardGetState::CanGet);
    page.f_SetSprite(widget, state == EM_AwardGetState::AlreadyGet ? "ptfb_get_c" : "ptfb_get_cc");
    page.f_SetText(widget,
                   type == EM_BoxType::Chapter ? fmt::format("{} [star]★[-]", text) : std::string(text));
}

void f_ShowBoxes(UIPart& page, std::string_view bar, EM_BoxType type, int count, BoxInfo (*box)(int number),
                 int score, int most, const Callback<int>& take) {
    // At least 1, so that an empty scale doesn't divide by zero. Of 120, a score of 30 fills 0.25
    // of the bar and a box that needs 60 stands at 0.5.
    const double full = std::max(most, 1);
    page.f_Set(bar, "value", score / full);
    for (int number = 0; number < count; ++number) {
        const auto widget = fmt::format("{}/Box{}", bar, number);
        const auto [state, needed, award] = box(number);
        f_ShowBox(page, widget, type, state, dotted(needed));
        page.f_Set(widget, "at", needed / full);
        // The callbacks copy number, box and take, as they outlive this call, and ask for the
        // state anew instead of keeping the one drawn.
        page.f_RegClickEvent({{widget, BoxGetSubPageParam{type, [=] { return box(number).mBoxState; },
                                                          fmt::format("[goldText]{} điểm", needed), award,
                                                          Callback<>([=] { take(number); })}}});
    }
}
