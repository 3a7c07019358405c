#include "items/BoxCommonItem.h"

#include <fmt/format.h>

#include "core/ui/UIPart.h"

void f_ShowBox(UIPart& page, std::string_view widget, EM_BoxType type, EM_AwardGetState state,
               std::string_view text) {
    page.f_SetActive(widget, state != EM_AwardGetState::Invalid);
    if (state == EM_AwardGetState::Invalid) return;
    page.f_SetReddot(widget, state == EM_AwardGetState::CanGet);
    page.f_SetSprite(widget, state == EM_AwardGetState::AlreadyGet ? "ptfb_get_c" : "ptfb_get_cc");
    page.f_SetText(widget, type == EM_BoxType::Chapter ? fmt::format("{} ⭐", text) : std::string(text));
}
