#pragma once
#include <chrono>
#include <functional>
#include <mutex>
#include <vector>

#include "engine/Callback.h"
#include "engine/Routine.h"

// The heartbeat: whatever happens regularly, later, or on behalf of another thread goes through here, on the
// main thread. It doesn't read a clock but is told how much time passed, so a test makes minutes pass in an
// instant.
class MainLoop {
public:
    static constexpr double kStep = 0.02;

    static MainLoop& instance();

    // What the window calls for each frame it shows. A long stall is caught up with a few steps, not with
    // all.
    void frame(double elapsed);
    // What a test calls: frame after frame until that much time has passed.
    void advance(double seconds);

    double time() const { return time_; }  // game seconds, in fixed steps, at the pace of the time scale
    double frameTime() const { return time_ + owed_; }  // the same, to the frame: for what moves smoothly
    double realTime() const { return realTime_; }       // seconds as the player lives them
    std::chrono::system_clock::time_point now() const { return now_; }  // the calendar
    void setNow(std::chrono::system_clock::time_point now) { now_ = now; }

    void setTimeScale(double scale) { timeScale_ = scale < 0 ? 0 : scale; }

    // Regular calls. The name, a literal, stands in the log when one of them fails.
    using Id = int;
    Id everyStep(const char* name, Callback<> call);   // each fixed step of 0.02 s game time
    Id everyFrame(const char* name, Callback<> call);  // each frame shown, also while game time stands still
    Id repeat(const char* name, double first, double period, Callback<> call);  // in game seconds
    Id once(const char* name, double delay, Callback<> call) {
        return repeat(name, delay, 0, std::move(call));
    }
    void cancel(Id id);

    // Runs a routine from the next frame on. It ends early when its owner goes.
    Id start(const char* name, Routine routine, Ref<Target> owner);
    Id start(const char* name, Routine routine);

    // The one door for other threads: the work runs on the main thread at the start of the next frame.
    void post(std::function<void()> work);

private:
    struct Call {
        Id id;
        const char* name;
        Callback<> call;
        double due = 0;
        double period = 0;
    };
    struct Running {
        Id id;
        const char* name;
        std::shared_ptr<Routine> routine;
        Ref<Target> owner;
        bool owned;
    };

    MainLoop();
    void step();
    void runPosted();
    void runAll(std::vector<Call>& calls);
    void runTimed();
    void runRoutines();

    double time_ = 0;
    double realTime_ = 0;
    double timeScale_ = 1;
    double owed_ = 0;  // game time that has passed but fills no step yet
    std::chrono::system_clock::time_point now_;
    Id lastId_ = 0;
    std::vector<Call> steps_, frames_, timed_;
    std::vector<Running> routines_;
    std::mutex lock_;  // guards posted_ alone
    std::vector<std::function<void()>> posted_;
};
