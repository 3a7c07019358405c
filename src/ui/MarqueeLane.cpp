/*
 * Moves texts through the lane from right to left. Once a second letIn looks for room and fetches
 * a text, and run gives it a label of its own that is destroyed when it has left.
 */
#include "ui/MarqueeLane.h"

#include "core/ui/UIFramwork.h"
#include "engine/Movement.h"

namespace {
constexpr double kSpeed = 160;  // units a second
constexpr double kGap = 130;    // between two texts
}  // namespace

void MarqueeLane::f_RegEvent() { f_Every(1, &MarqueeLane::letIn); }

// The next text comes as soon as there is room for it behind the last one.
void MarqueeLane::letIn() {
    if (!mParentUI.f_IsOpen()) return;
    const auto lane = f_GetObject("BroadcastTextRoot");
    const auto texts = lane->children();
    const double width = lane->size().x;
    const double from =
        texts.empty() ? width : std::max(width, texts.back()->position().x + texts.back()->size().x + kGap);
    // With a width of 800, a last text at 500 that is 200 wide gives a start of 830, which is
    // within 960. Further out it waits, before next_ is called, so that no text is taken too
    // early.
    if (from > width + kSpeed) return;
    const auto text = next_();
    if (!text.empty()) run(text, from);
    show(!text.empty() || !texts.empty());
}

void MarqueeLane::run(const std::string& text, double from) {
    const auto label = f_GetObject("BroadcastText")->clone(f_GetObject("BroadcastTextRoot"));
    label->setText(text);
    const double to = -label->size().x;
    // The time follows from the distance, so all texts run equally fast and keep their gaps.
    Movement::position(*label, {from, 0}, {to, 0}, {.seconds = (from - to) / kSpeed, .curve = Curve::Linear})
        .onFinish(Callback<>(this, [label] { label->destroy(); }));
}

void MarqueeLane::show(bool isOpen) {
    if (std::exchange(isOpenBroadcastText, isOpen) == isOpen) return;
    Movement::alpha(*f_GetObject("BroadcastBg"), !isOpen, isOpen);
}
