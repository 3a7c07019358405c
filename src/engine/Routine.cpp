#include "engine/Routine.h"

#include <memory>

#include "engine/MainLoop.h"

std::suspend_always Routine::promise_type::yield_value(Routine other) {
    return yield_value(
        Wait([inner = std::make_shared<Routine>(std::move(other))] { return !inner->step(); }));
}

bool Routine::step() {
    if (finished()) return false;
    auto& promise = handle_.promise();
    if (promise.wait && !promise.wait()) return true;
    promise.wait = {};
    handle_.resume();
    if (promise.fault) std::rethrow_exception(std::exchange(promise.fault, nullptr));
    return !handle_.done();
}

Routine::Wait seconds(double duration) {
    return [end = MainLoop::instance().time() + duration] { return MainLoop::instance().time() >= end; };
}
