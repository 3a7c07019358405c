#include "battle/BattleView.h"

#include <cmath>

namespace {
constexpr Point kMiddle{960, 540};
}  // namespace

// The nearer it is, the more it turns to that place.
void BattleView::f_MoveIn(Point at, double nearness, double seconds) const {
    const auto view = object().find("View");
    const auto turn = [=](double to, double middle) { return 2 * (1 - nearness) * (to - middle); };
    const Pace pace{.seconds = seconds, .curve = Curve::EaseOut, .gameTime = true};
    Movement::scale(*view, view->scale(), nearness, pace);
    Movement::position(*view, view->position(), {turn(at.x, kMiddle.x), turn(at.y, kMiddle.y)}, pace);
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
