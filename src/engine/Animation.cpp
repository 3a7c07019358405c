/*
 * Plays named animations on numbered tracks, each with a current entry and a queue. Every frame
 * moves the tracks on by the scaled time and then shows the result; an entry that reaches its end
 * is reported and gives way to the next. Listeners run in the middle of this and may change tracks
 * or end the object.
 */
#include "engine/Animation.h"

#include <cmath>
#include <limits>

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/qt/Cels.h"

void Animation::onCreate() {
    last_ = MainLoop::instance().frameTime();
    call_ = MainLoop::instance().everyFrame("an animation", Callback<>(this, &Animation::frame));
}

// The call is bound to this object and mustn't outlive it.
void Animation::onDestroy() { MainLoop::instance().cancel(call_); }

void Animation::play(const std::string& name, bool loop, std::size_t index) {
    // Cleared before start(), so that what a listener queues on hearing of the old entry's end is
    // kept.
    track(index).next.clear();
    start(index, make(name, loop));
}

void Animation::queue(const std::string& name, bool loop, std::size_t index) {
    // An entry that is over has no end left to wait for, so the new one starts at once.
    if (track(index).now.over) return play(name, loop, index);
    track(index).next.push_back(make(name, loop));
}

std::string Animation::playing(std::size_t index) const {
    return index < tracks_.size() && !tracks_[index].now.over ? tracks_[index].now.name : "";
}

std::size_t Animation::pictures() const { return static_cast<const Cels&>(*object().item()).count(); }

Animation::Track& Animation::track(std::size_t index) {
    if (index >= tracks_.size()) tracks_.resize(index + 1);
    return tracks_[index];
}

// One that doesn't exist is through at once, so that who waits for its end goes on.
Animation::Entry Animation::make(const std::string& name, bool loop) {
    const double length = name.empty() ? 0 : lengthOf(name);
    if (length == 0 && !name.empty()) logWarning("{} has no animation {}", object().name(), name);
    // A loop needs a length above 0, because advance() divides by it. An empty name is over from
    // the start and silences the track.
    return {name, loop && length > 0, length, 0, length, name.empty(), ++lastId_};
}

void Animation::start(std::size_t index, Entry entry) {
    const auto before = std::exchange(track(index).now, std::move(entry));
    switched();
    if (!before.over) tell(ended_, before.name);
}

void Animation::frame() {
    const double now = MainLoop::instance().frameTime();
    // last_ moves on even while the object is hidden, so the animation doesn't leap ahead when it
    // is shown again.
    const double passed = (now - std::exchange(last_, now)) * timeScale_;
    if (!object().shown()) return;
    for (std::size_t i = 0; i < tracks_.size() && alive(); ++i) advance(i, passed);
    if (alive()) show(passed);
}

// A listener may play something else, or be the end of the object.
void Animation::advance(std::size_t index, double passed) {
    auto& now = tracks_[index].now;
    if (now.over) return;
    now.at += passed;
    if (now.at < now.end) return;

    const auto name = now.name;
    const int id = now.id;
    const double late = now.at - now.end;
    // A late frame skips whole rounds but reports once: with length 2, end 2 and at 7.5, late is
    // 5.5 and the end moves by 6 to 8. Without a loop the end moves out of reach, so completion
    // isn't told again.
    now.end +=
        now.loop ? now.length * (1 + std::floor(late / now.length)) : std::numeric_limits<double>::max();
    tell(completed_, name);
    // The id also tells apart a new start of the same name, which the name couldn't.
    if (!alive() || tracks_[index].now.id != id) return;

    auto& track = tracks_[index];
    if (!track.next.empty()) {
        auto next = std::move(track.next.front());
        track.next.pop_front();
        // The next one starts with the time by which this one was late, so a chain doesn't lag
        // behind.
        next.at = late;
        start(index, std::move(next));
    } else if (!track.now.loop) {
        // Set before the listener is told, so that a queue() from within it starts at once.
        track.now.over = true;
        tell(ended_, name);
    }
}

void Animation::tell(const Callback<const std::string&>& listener, const std::string& name) {
    // Called through a copy, since the listener may replace itself or end the object that holds
    // it.
    const auto called = listener;
    if (called) guarded("the listener of an animation", [&] { called(name); });
}
