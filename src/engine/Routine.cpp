/*
 * Drives a coroutine one wait at a time: step() asks the stored wait and resumes only when that is
 * over.
 */
#include "engine/Routine.h"

#include "engine/MainLoop.h"

Routine::Other Routine::promise_type::yield_value(Routine other) {
    const auto fault = std::make_shared<std::exception_ptr>();
    // The inner routine becomes the wait, stepped once per step of the outer. A throw ends it and
    // is kept for await_resume to throw in the outer coroutine.
    wait = [inner = std::make_shared<Routine>(std::move(other)), fault] {
        try {
            return !inner->step();
        } catch (...) {
            *fault = std::current_exception();
            return true;
        }
    };
    return {{}, fault};
}

bool Routine::step() {
    if (finished()) return false;
    auto& promise = handle_.promise();
    if (promise.wait && !promise.wait()) return true;
    // Cleared before resuming, which may set the next wait.
    promise.wait = {};
    handle_.resume();
    if (promise.fault) std::rethrow_exception(std::exchange(promise.fault, nullptr));
    return !handle_.done();
}

Routine::Wait seconds(double duration) {
    return [end = MainLoop::instance().time() + duration] { return MainLoop::instance().time() >= end; };
}
