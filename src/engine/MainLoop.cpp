/*
 * Turns the uneven time between frames into fixed steps and runs what is registered. A frame goes
 * in order: posted work, the steps that are owed (timed calls before step calls), routines, then
 * frame calls. Cancelling only empties an entry, and the pass over its list removes it later.
 */
#include "engine/MainLoop.h"

#include <algorithm>
#include <cmath>

#include "engine/Log.h"
#include "engine/WallClock.h"

namespace {
// 0.32 s of game time. After a stall of 2 s at scale 1, 16 steps run and the rest is lost to game
// time, though realTime_ and now_ count it all.
constexpr double kMostAFrame = 16 * MainLoop::kStep;

template <class List>
auto findId(List& list, MainLoop::Id id) {
    return std::ranges::find(list, id, &List::value_type::id);
}
}  // namespace

MainLoop& MainLoop::instance() {
    static MainLoop loop;
    return loop;
}

MainLoop::MainLoop() : now_(WallClock::now()) {}

void MainLoop::frame(double elapsed) {
    realTime_ += elapsed;
    now_ += std::chrono::duration_cast<std::chrono::system_clock::duration>(
        std::chrono::duration<double>(elapsed));
    runPosted();
    // Cut before the first step, or the time to the frame would run back afterwards.
    owed_ = std::min(owed_ + elapsed * timeScale_, kMostAFrame);
    // The tolerance takes a remainder such as 0.01999, left by rounding, for a whole step. That
    // leaves owed_ slightly below 0, which the max after the loop mends.
    while (owed_ >= kStep * 0.999) {
        owed_ -= kStep;
        step();
    }
    owed_ = std::max(owed_, 0.0);
    runRoutines();
    runAll(frames_);
}

void MainLoop::advance(double seconds) {
    // At least one frame: 1 s makes 50 of 0.02 s, and 0.005 s makes a single one of 0.005 s.
    for (auto frames = std::max(1L, std::lround(seconds / kStep)); frames > 0; --frames)
        frame(std::min(seconds, kStep));
}

void MainLoop::step() {
    time_ += kStep;
    runTimed();
    runAll(steps_);
}

MainLoop::Id MainLoop::everyStep(const char* name, Callback<> call) {
    steps_.push_back({++lastId_, name, std::move(call)});
    return lastId_;
}

MainLoop::Id MainLoop::everyFrame(const char* name, Callback<> call) {
    frames_.push_back({++lastId_, name, std::move(call)});
    return lastId_;
}

MainLoop::Id MainLoop::repeat(const char* name, double first, double period, Callback<> call) {
    timed_.push_back({++lastId_, name, std::move(call), time_ + first, period});
    return lastId_;
}

MainLoop::Id MainLoop::start(const char* name, Routine routine, Ref<Target> owner) {
    routines_.push_back({++lastId_, name, std::make_shared<Routine>(std::move(routine)), owner, true});
    return lastId_;
}

MainLoop::Id MainLoop::start(const char* name, Routine routine) {
    routines_.push_back({++lastId_, name, std::make_shared<Routine>(std::move(routine)), {}, false});
    return lastId_;
}

// An entry is emptied at once and swept by the pass that meets it, so a handler may cancel any other.
void MainLoop::cancel(Id id) {
    // One counter serves all four lists, so an id matches one entry at most; an id already swept
    // changes nothing.
    for (auto* calls : {&steps_, &frames_, &timed_})
        if (const auto found = findId(*calls, id); found != calls->end()) found->call = nullptr;
    if (const auto found = findId(routines_, id); found != routines_.end()) found->routine = nullptr;
}

void MainLoop::post(std::function<void()> work) {
    const std::scoped_lock guard(lock_);
    posted_.push_back(std::move(work));
}

void MainLoop::runPosted() {
    std::vector<std::function<void()>> due;
    {
        const std::scoped_lock guard(lock_);
        // Swapped out so that the work runs without the lock and may post more, which then waits
        // for the next frame.
        due.swap(posted_);
    }
    for (const auto& work : due) guarded("work from another thread", work);
}

// Walked by position, with a copy of what is called: handlers may add calls while they run.
void MainLoop::runAll(std::vector<Call>& calls) {
    // The size is read anew each round, so a call that a handler adds to this list runs in this
    // same pass.
    for (std::size_t i = 0; i < calls.size(); ++i) {
        const auto call = calls[i].call;
        if (call) guarded(calls[i].name, call);
    }
    std::erase_if(calls, [](const Call& call) { return !call.call; });
}

void MainLoop::runTimed() {
    const double slack = kStep / 2;  // sums of 0.02 are never exact
    for (std::size_t i = 0; i < timed_.size(); ++i) {
        // Rounds to the nearest step: a call due at 0.025 runs at 0.02, one due at 0.035 at 0.04.
        if (timed_[i].due > time_ + slack) continue;
        const auto call = timed_[i].call;
        // Settled before the call, so a handler that cancels itself has the last word. The period
        // is added to the due time, not to the current one, so delays don't pile up.
        if (timed_[i].period > 0)
            timed_[i].due += timed_[i].period;
        else
            timed_[i].call = nullptr;
        guarded(timed_[i].name, call);
    }
    std::erase_if(timed_, [](const Call& call) { return !call.call; });
}

void MainLoop::runRoutines() {
    for (std::size_t i = 0; i < routines_.size(); ++i) {
        const auto routine = routines_[i].routine;  // it may be cancelled by itself
        // A routine started without an owner has an empty Ref too; the flag tells it from one
        // whose owner has gone.
        if (!routine || (routines_[i].owned && !routines_[i].owner)) {
            routines_[i].routine = nullptr;
            continue;
        }
        bool goesOn = false;
        // When the step throws, goesOn stays false and the routine is dropped.
        guarded(routines_[i].name, [&] { goesOn = routine->step(); });
        if (!goesOn) routines_[i].routine = nullptr;
    }
    std::erase_if(routines_, [](const Running& running) { return !running.routine; });
}
