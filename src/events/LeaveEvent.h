#pragma once
#include <fmt/format.h>

#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"

// How long something goes on, or only that it is over.
inline std::string f_GetTimeLeft(std::string_view what, int seconds) {
    return seconds > 0 ? fmt::format("[softText]{}[-]  {}", what, f_GetTimeLeft(seconds)) : f_GetTimeLeft(0);
}

// For a page whose event has ended: once the player can read so, he does, and is back where he came from.
inline void f_LeaveEvent(UIFramwork& page) {
    if (!page.f_MayEnd()) return;
    Ui_Trip(f_GetTimeLeft(0));
    page.f_Close();
}
