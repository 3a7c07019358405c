/*
 * Leads a property from one value to another by calling a function each frame with the part of the
 * way, bent by a curve. The makers wrap a setter in such a function and pass it to start(), which
 * adds the movement to the object and plays it. While it plays, a frame call advances at_, the
 * place before the curve is applied; direction_ is kept apart from it, so a play can turn round
 * midway.
 */
#include "engine/Movement.h"

#include <QColor>
#include <algorithm>
#include <cmath>

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/qt/Colour.h"

namespace {
// Four parabolas that meet at 1, because kHeight is kLength squared; each sinks to its floor at
// its centre. For t = 0.5 the second one counts: 0.015625 + 0.75 = 0.765625.
double bounce(double t) {
    constexpr double kHeight = 7.5625, kLength = 2.75;
    for (const auto& [until, centre, floor] :
         {std::array{1.0, 0.0, 0.0}, std::array{2.0, 1.5, 0.75}, std::array{2.5, 2.25, 0.9375}})
        if (t < until / kLength) return kHeight * std::pow(t - centre / kLength, 2) + floor;
    return kHeight * std::pow(t - 2.625 / kLength, 2) + 0.984375;
}

double along(Curve curve, double t) {
    switch (curve) {
        case Curve::Linear:
            return t;
        case Curve::EaseIn:
            return t * t;
        case Curve::EaseOut:
            return t * (2 - t);
        case Curve::EaseInOut:
            return t * t * (3 - 2 * t);
        case Curve::Overshoot:
            // Passes the end and comes back: 0 at t = 0, 1.0875 at t = 0.5, 1 at t = 1. The
            // applied value therefore goes beyond the target for a while.
            return 1 + 2.7 * std::pow(t - 1, 3) + 1.7 * std::pow(t - 1, 2);
        case Curve::Bounce:
            return bounce(t);
    }
    return t;
}

Point between(Point from, Point to, double part) {
    return {std::lerp(from.x, to.x, part), std::lerp(from.y, to.y, part)};
}
}  // namespace

Movement::Movement(Kind kind, std::function<void(double)> apply, Pace pace)
    : kind_(kind), apply_(std::move(apply)), pace_(pace) {}

Movement& Movement::start(SceneObject& object, Kind kind, std::function<void(double)> apply, Pace pace) {
    // A number that still plays is left alone, a finished one is cleared away; for the other kinds
    // the old one goes even in the middle of its play.
    for (auto* old : object.all<Movement>())
        if (old->kind_ == kind && !(kind == Number && old->playing())) object.remove(*old);
    auto& movement = object.add<Movement>(kind, std::move(apply), pace);
    // Puts the first value in place now, as frame() applies nothing until the delay is over.
    movement.apply_(0);
    movement.play();
    return movement;
}

Movement& Movement::position(SceneObject& object, Point from, Point to, Pace pace) {
    return start(
        object, Position, [=, o = &object](double part) { o->setPosition(between(from, to, part)); }, pace);
}
Movement& Movement::size(SceneObject& object, Point from, Point to, Pace pace) {
    return start(
        object, Size, [=, o = &object](double part) { o->setSize(between(from, to, part)); }, pace);
}
Movement& Movement::scale(SceneObject& object, double from, double to, Pace pace) {
    return start(
        object, Scale, [=, o = &object](double part) { o->setScale(std::lerp(from, to, part)); }, pace);
}
Movement& Movement::rotation(SceneObject& object, double from, double to, Pace pace) {
    return start(
        object, Rotation, [=, o = &object](double part) { o->setRotation(std::lerp(from, to, part)); }, pace);
}
Movement& Movement::alpha(SceneObject& object, double from, double to, Pace pace) {
    return start(
        object, Alpha, [=, o = &object](double part) { o->setAlpha(std::lerp(from, to, part)); }, pace);
}
Movement& Movement::tint(SceneObject& object, std::string_view from, std::string_view to, Pace pace) {
    // The texts are turned into colours once, here, and not again in each frame.
    const auto colour = [](std::string_view text) { return QColor(QLatin1String(text.data(), text.size())); };
    return start(
        object, Tint,
        [=, o = &object, from = colour(from), to = colour(to)](double part) {
            o->set("tint", mixed(from, to, part).name().toStdString());
        },
        pace);
}
Movement& Movement::number(SceneObject& object, double from, double to, Callback<double> apply, Pace pace) {
    return start(
        object, Number, [=](double part) { apply(std::lerp(from, to, part)); }, pace);
}

void Movement::play() { go(1); }
void Movement::playBack() { go(-1); }

void Movement::go(int direction) {
    direction_ = direction;
    // Time that went by while it stood still must not count as part of the play.
    last_ = clock();
    wait_ = pace_.delay;
    // Already playing: the running frame call is kept, and only the direction and the delay are
    // new. A second call would move it twice a frame.
    if (std::exchange(playing_, true)) return;
    call_ = MainLoop::instance().everyFrame("a movement", Callback<>(this, &Movement::frame));
}

void Movement::reset() {
    stop();
    at_ = 0;
    apply_(along(pace_.curve, 0));
}

void Movement::stop() {
    if (std::exchange(playing_, false)) MainLoop::instance().cancel(call_);
}

Movement& Movement::onFinish(Callback<> listener) {
    finished_ = std::move(listener);
    return *this;
}

double Movement::clock() const {
    const auto& loop = MainLoop::instance();
    return pace_.gameTime ? loop.frameTime() : loop.realTime();
}

void Movement::frame() {
    const double now = clock();
    double passed = now - std::exchange(last_, now);
    // What the delay leaves of a frame goes into the movement. With a delay of 0.05 s and frames
    // of 0.02 s, the third frame waits 0.01 s and moves for 0.01 s.
    const double waited = std::min(wait_, passed);
    wait_ -= waited;
    passed -= waited;
    if (wait_ > 0) return;

    // The lower bound keeps a length of 0 from dividing by zero; such a movement is over on the
    // first frame in which time passes.
    at_ += direction_ * passed / std::max(pace_.seconds, 0.001);
    const bool over = direction_ > 0 ? at_ >= 1 : at_ <= 0;
    if (over && pace_.repeat == Pace::PingPong) {
        // Mirrors what went past the end: 1.1 becomes 0.9 on the way up, -0.1 becomes 0.1 on the
        // way down. The clamp is for a frame longer than a whole play.
        at_ = std::clamp(direction_ > 0 ? 2 - at_ : -at_, 0.0, 1.0);
        direction_ = -direction_;
    } else if (over && pace_.repeat == Pace::Loop) {
        // Keeps the surplus, in both directions: 1.25 goes on at 0.25, and -0.25 at 0.75.
        at_ -= std::floor(at_);
    } else {
        at_ = std::clamp(at_, 0.0, 1.0);
    }
    apply_(along(pace_.curve, at_));
    if (!over || pace_.repeat != Pace::Once) return;
    // Stopped before the listener is told, so that its play() registers a new frame call. The
    // listener is copied because it may replace finished_ or remove this movement while it runs.
    stop();
    const auto finished = finished_;
    if (finished) finished();
}
