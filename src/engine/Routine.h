#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <utility>

// A piece of work that goes on over many frames: a coroutine that yields what it waits for.
//
//     Routine greet() {
//         co_yield nextFrame();
//         co_yield seconds(0.5);
//         co_yield fadeIn();        // another routine, whose exceptions come out here
//         co_yield download;        // anything with a finished()
//     }
class Routine {
public:
    // Asked once a frame whether it is over. An empty one is over on the next frame.
    using Wait = std::function<bool()>;

    // For the end of another routine.
    struct Other : std::suspend_always {
        std::shared_ptr<std::exception_ptr> fault;
        void await_resume() const {
            if (*fault) std::rethrow_exception(*fault);
        }
    };

    struct promise_type {
        Wait wait;
        std::exception_ptr fault;

        Routine get_return_object() {
            return Routine(std::coroutine_handle<promise_type>::from_promise(*this));
        }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { fault = std::current_exception(); }
        std::suspend_always yield_value(Wait until) {
            wait = std::move(until);
            return {};
        }
        Other yield_value(Routine other);
        template <class T>
        requires requires(const T& work) {
            { work.finished() } -> std::convertible_to<bool>;
        }
        std::suspend_always yield_value(const T& work) {
            return yield_value(Wait([&work] { return work.finished(); }));
        }
    };

    Routine() = default;
    Routine(Routine&& other) noexcept : handle_(std::exchange(other.handle_, {})) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(handle_, other.handle_);
        return *this;
    }
    ~Routine() {
        if (handle_) handle_.destroy();
    }

    bool finished() const { return !handle_ || handle_.done(); }

    // One frame of it: goes on to the next wait unless it still waits. What the coroutine throws comes out
    // here. Gives false once it has ended.
    bool step();

private:
    explicit Routine(std::coroutine_handle<promise_type> handle) : handle_(handle) {}
    std::coroutine_handle<promise_type> handle_;
};

inline Routine::Wait nextFrame() { return {}; }
// Game time: stands still with the game, and runs with its time scale.
Routine::Wait seconds(double duration);
