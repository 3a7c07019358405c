#pragma once
#include <chrono>
#include <ctime>

// What date and time it is on this machine, for all who would ask it. Tests begin when they like, so that
// none depends on the day, or meets midnight.
class WallClock {
    using Clock = std::chrono::system_clock;

public:
    static Clock::time_point now() { return Clock::now() + ahead_; }
    static std::time_t time() { return Clock::to_time_t(now()); }
    // Before anything else asks.
    static void begin(std::time_t time) { ahead_ = Clock::from_time_t(time) - Clock::now(); }

private:
    inline static Clock::duration ahead_{};
};
