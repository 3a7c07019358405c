#include "events/EventRanking.h"

#include "core/net/GameSocket.h"

void EventRanking::f_Add(std::span<const EventRankingMsg> rows) {
    constexpr std::size_t kMost = 50;
    rows_.insert(rows_.end(), rows.begin(), rows.end());
    isComplete_ = rows.empty() || rows_.size() >= kMost;
}

std::optional<int> EventRanking::f_Next() {
    constexpr int kHalfAnHour = 30 * 60;
    const int now = GameSocket::GetInstance().f_GetServerTime();
    if (now >= begun_ + kHalfAnHour) {
        *this = {};
        begun_ = now;
    }
    return isComplete_ ? std::nullopt : std::optional(static_cast<int>(rows_.size()));
}
