#pragma once
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"

// For a page whose event has ended: the player reads so, and is back where he came from.
inline void f_LeaveEvent(UIFramwork& page) {
    Ui_Trip(f_GetTimeLeft(0));
    page.f_Back();
}
