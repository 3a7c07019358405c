#include "battle/BattleView.h"

#include <cmath>

namespace {
constexpr Point kMiddle{960, 540};
}  // namespace

// The nearer it is, the more it turns to that place, and most of all up to heads that would leave the
// picture.
void BattleView::f_MoveIn(Point at, double nearness, double seconds) const {
    const auto view = object().find("View");
    const double turns = 2 * (1 - nearness), rises = at.y < kMiddle.y ? 1.5 * turns : turns;
    const Pace pace{.seconds = seconds, .curve = Curve::EaseOut, .gameTime = true};
    Movement::scale(*view, view->scale(), nearness, pace);
    Movement::position(*view, view->position(), {turns * (at.x - kMiddle.x), rises * (at.y - kMiddle.y)},
                       pace);
}

void BattleView::f_MoveOut() const { f_MoveIn(kMiddle, 1, .25); }

void BattleView::f_Shake(double strength) const {
    const auto earth = object().find("Earth");
    Movement::number(
        *earth, 0, 1,
        Callback<double>(earth.get(),
                         [=, e = earth.get()](double part) {
                             const double left = strength * (1 - part) * (1 - part);
                             e->setPosition({left * std::sin(part * 40), left * std::cos(part * 31)});
                         }),
        {.seconds = .3, .curve = Curve::Linear, .gameTime = true});
}
