#include "framework/core/zqTimeEvent.h"

#include <algorithm>

#include "engine/Log.h"
#include "framework/util/zqMath.h"

zqTimeEvent& zqTimeEvent::GetInstance() {
    static zqTimeEvent timers;
    return timers;
}

int zqTimeEvent::f_RegEvent(float fDelayTime, bool bRePeat, Value oData, zqCallback tccCallback,
                            bool bUsePause) {
    return f_RegEventForTeam(kNone, fDelayTime, bRePeat, std::move(oData), std::move(tccCallback), bUsePause);
}

int zqTimeEvent::f_RegEventForTeam(int iTeamId, float fDelayTime, bool bRePeat, Value oData,
                                   zqCallback tccCallback, bool bUsePause) {
    if (!(fDelayTime >= 0) || !tccCallback) return kNone;
    const int id = zqMath::f_CreateKeyId();
    timers_.push_back(
        {id, iTeamId, fDelayTime, fDelayTime, bRePeat, bUsePause, std::move(oData), std::move(tccCallback)});
    if (!ticking_) f_ChangePingTime(period_);
    return id;
}

// A timer that has ended has nobody to call and is swept by the next tick, which may be under way.
void zqTimeEvent::f_UnRegEvent(int iEventId) {
    const auto found = std::ranges::find(timers_, iEventId, &TimeEventDT::id);
    if (found != timers_.end()) found->callback = nullptr;
}

int zqTimeEvent::f_UnRegEventForTeam(int iTeamId) {
    int ended = 0;
    for (auto& timer : timers_) {
        if (timer.team != iTeamId || !timer.callback) continue;
        timer.callback = nullptr;
        ++ended;
    }
    return ended;
}

void zqTimeEvent::f_ChangePingTime(float fTime) {
    MainLoop::instance().cancel(ticking_);
    period_ = fTime;
    ticking_ = MainLoop::instance().repeat("timers", period_, period_, Callback<>(this, &zqTimeEvent::tick));
    paused_ = false;
}

// Walked by position, since callbacks register timers; these count down in the same tick.
void zqTimeEvent::tick() {
    if (std::exchange(clearing_, false)) return timers_.clear();
    for (std::size_t i = 0; i < timers_.size(); ++i) {
        auto& timer = timers_[i];
        if (!timer.callback || (timer.pausable && paused_)) continue;
        timer.remaining -= period_;
        if (timer.remaining >= 0) continue;

        const auto callback = timer.callback;
        const auto data = timer.data;
        timer.remaining = timer.interval;
        if (!timer.repeats) timer.callback = nullptr;
        guarded("a timer", [&] { callback(data); });
    }
    std::erase_if(timers_, [](const TimeEventDT& timer) { return !timer.callback; });
}
