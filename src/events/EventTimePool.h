#pragma once
#include <array>
#include <map>

#include "engine/Ref.h"
#include "framework/net/SockBaseDT.h"

struct EventTimeDT;

// How far the player is with one thing in an event. What the numbers mean depends on the event.
struct EventTimeInfoMsg {
    i32 itype;
    std::array<i32, 4> idata;
    i32 ieventtime;  // the EventTimeDT
    i32 ievent;      // a row of the event's own table
};
static_assert(sizeof(EventTimeInfoMsg) == 28);

// The events that the EventTimeDT table switches on and off.
// TODO(events): what the player gets in them, and their rankings
class EventTimePool : public Target {
public:
    EventTimePool();

    // Whether it runs, and has something left for the player.
    bool f_IsOpen(const EventTimeDT& event) const;
    const EventTimeInfoMsg& f_GetInfo(int eventTime, int event) const;  // all 0 when there is none

private:
    std::map<std::pair<int, int>, EventTimeInfoMsg> infos_;
};
