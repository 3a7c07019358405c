#pragma once
#include <vector>

#include "engine/MainLoop.h"
#include "framework/core/zqCallback.h"

// The game's timers: countdowns, delays, regular checks. They run on game time in ticks of 0.1 s, so none
// fires more often than that. A timer ends with the owner of its callback.
class zqTimeEvent : public Target {
public:
    static constexpr int kNone = -99;  // no timer, no team

    static zqTimeEvent& GetInstance();

    // Gives the timer's id, or kNone for a negative delay or nobody to call. With bUsePause it stands still
    // while the timers are paused.
    int f_RegEvent(float fDelayTime, bool bRePeat, Value oData, zqCallback tccCallback,
                   bool bUsePause = false);
    int f_RegEventForTeam(int iTeamId, float fDelayTime, bool bRePeat, Value oData, zqCallback tccCallback,
                          bool bUsePause = false);
    void f_UnRegEvent(int iEventId);
    // Gives how many timers that ended.
    int f_UnRegEventForTeam(int iTeamId);

    void f_Pause() { paused_ = true; }
    void f_Resume() { paused_ = false; }
    // Changes the length of a tick, and resumes.
    void f_ChangePingTime(float fTime);
    // Drops all timers at the next tick, with those registered until then.
    void f_Clear() { clearing_ = true; }

private:
    struct TimeEventDT {
        int id;
        int team;
        float interval;
        float remaining;
        bool repeats;
        bool pausable;
        Value data;
        zqCallback callback;
    };

    void tick();

    std::vector<TimeEventDT> timers_;
    float period_ = 0.1F;
    MainLoop::Id ticking_ = 0;
    bool paused_ = true;
    bool clearing_ = false;
};
