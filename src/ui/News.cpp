/*
 * Shows short lines on a page, spaced out in time, and reuses their widgets. f_Float gives each
 * line a starting time, kept in the list's "freeFrom", then calls show at once or through a timed
 * event. show fills an inactive child or a new clone and fades it out until it is inactive and can
 * serve again.
 */
#include "ui/News.h"

#include <algorithm>

#include "core/ui/UIFramwork.h"
#include "engine/MainLoop.h"
#include "engine/Movement.h"

namespace {
void show(UIFramwork& page, const std::string& line, const std::function<void(UIPart& line)>& fill) {
    const auto list = page.f_GetObject("ItemParent");
    auto known = list->children();
    const auto idle = std::ranges::find_if(known, [](const auto& each) { return !each->active(); });
    const auto news = idle == known.end() ? page.f_GetObject(line)->clone(list) : *idle;
    UIPart part(*news, page);
    fill(part);
    news->raise();
    news->setActive(true);
    Movement::scale(*news, 0.6, 1, {.seconds = 0.15, .curve = Curve::Overshoot});
    Movement::alpha(*news, 1, 0, {.seconds = 0.35, .delay = list->number("seconds")})
        .onFinish(Callback<>(news.get(), [news] { news->setActive(false); }));

    known = list->children();
    std::erase_if(known, [](const auto& each) { return !each->active(); });
    // Counts from the front, as the newest was raised: with 5 active lines and a room of 3, i
    // takes 0 and 1, and those two are hidden.
    for (std::size_t i = 0; i + static_cast<std::size_t>(list->number("room")) < known.size(); ++i)
        known[i]->setActive(false);
}
}  // namespace

void f_Float(UIFramwork& page, const std::string& line, std::function<void(UIPart& line)> fill) {
    const auto list = page.f_GetObject("ItemParent");
    const double now = MainLoop::instance().realTime(), begin = std::max(now, list->number("freeFrom"));
    // With a pause of 0.5, three calls at second 10 begin at 10, 10.5 and 11.
    list->set("freeFrom", begin + list->number("pause"));
    if (begin <= now) return show(page, line, fill);
    // It waits for its turn also when the page opens again meanwhile.
    zqTimeEvent::GetInstance().f_RegEvent(
        static_cast<float>(begin - now), false, {},
        {&page, [&page, line, fill = std::move(fill)](const Value&) { show(page, line, fill); }});
}

void f_FloatText(UIFramwork& page, const std::string& text) {
    f_Float(page, "LabelTipItem", [=](UIPart& line) { line.f_SetText("", text); });
}
