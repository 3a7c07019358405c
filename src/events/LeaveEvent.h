#pragma once
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"

// For a page whose event has ended: once it is in view, the player reads so and is back where he came from.
inline void f_LeaveEvent(UIFramwork& page) {
    if (!page.f_IsInView()) return;
    Ui_Trip(f_GetTimeLeft(0));
    page.f_Back();
}
