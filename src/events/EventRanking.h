#pragma once
#include <optional>
#include <span>
#include <vector>

#include "core/data/Written.h"
#include "framework/net/SockBaseDT.h"

struct EventRankingMsg {
    i32 rank;  // from 1
    Written<28> szRoleName;
    i32 ift;  // his score or strength
};
static_assert(sizeof(EventRankingMsg) == 36);

// The best players in an event. The server tells the first fifty, some at a time, as the player scrolls on.
class EventRanking {
public:
    const std::vector<EventRankingMsg>& f_GetRankList() const { return rows_; }
    void f_Add(std::span<const EventRankingMsg> rows);
    // After how many rows the server is to go on; nothing when these are all. Half an hour later it begins
    // anew.
    std::optional<int> f_Next();

private:
    std::vector<EventRankingMsg> rows_;
    bool isComplete_ = false;
    i32 begun_;  // in Unix seconds
};
