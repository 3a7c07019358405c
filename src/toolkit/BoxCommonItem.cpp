#include "toolkit/BoxCommonItem.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/ui/UIFeedback.h"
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

void f_ShowBoxes(UIPart& page, std::string_view bar, const std::vector<BoxInfo>& boxes, int score, int most,
                 const Callback<int>& take) {
    const double full = std::max(most, 1);
    page.f_Set(bar, "value", score / full);
    for (int number = 0; const auto& box : boxes) {
        const auto widget = fmt::format("{}/Box{}", bar, number);
        f_ShowBox(page, widget, EM_BoxType::Task, box.mBoxState, dotted(box.mBoxScore));
        page.f_Set(widget, "at", box.mBoxScore / full);
        const Callback<> takeIt([=] {
            f_ClosePage(BoxGetSubPageParam::page);
            take(number);
        });
        const BoxGetSubPageParam shown{EM_BoxType::Task, box.mBoxState,
                                       fmt::format("[goldText]{} điểm", box.mBoxScore), box.mBoxId, takeIt};
        page.f_RegClickEvent({{widget, shown}});
        ++number;
    }
}
