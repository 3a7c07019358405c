#include "framework/unused/zqGameStatic.h"

#include <fmt/format.h>

void zqGameStatic::onCreate() {
    since_ = MainLoop::instance().realTime();
    MainLoop::instance().everyFrame("the frame rate", Callback<>(this, &zqGameStatic::count));
}

void zqGameStatic::count() {
    ++frames_;
    const double now = MainLoop::instance().realTime();
    if (now - since_ < updateInterval) return;
    object().setText(fmt::format("FPS: {:.2f}", std::exchange(frames_, 0) / (now - since_)));
    since_ = now;
}
