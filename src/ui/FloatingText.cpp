/*
 * Shows a text as a tip in the page's list, lets it stand for 1.3 seconds and fades it in 0.35,
 * then hides it for reuse.
 */
#include "ui/FloatingText.h"

#include <algorithm>

#include "core/ui/UIPart.h"
#include "engine/Movement.h"

void f_FloatText(UIPart& page, const std::string& text) {
    constexpr double kReadingTime = 1.3;
    const auto list = page.f_GetObject("ItemParent");
    const auto known = list->children();
    const auto idle = std::ranges::find_if(known, [](const auto& tip) { return !tip->active(); });
    const auto tip = idle == known.end() ? page.f_GetObject("LabelTipItem")->clone(list) : *idle;
    tip->setText(text);
    // A reused tip still has its old place among the children, so it is raised to be the newest
    // again.
    tip->raise();
    tip->setActive(true);
    Movement::scale(*tip, 0.6, 1, {.seconds = 0.15, .curve = Curve::Overshoot});
    Movement::alpha(*tip, 1, 0, {.seconds = 0.35, .delay = kReadingTime})
        .onFinish(Callback<>(tip.get(), [tip] { tip->setActive(false); }));
}
