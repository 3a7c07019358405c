#include "events/EventRanking.h"

#include "core/net/GameSocket.h"

void EventRanking::f_Add(std::span<const EventRankingMsg> rows) {
    constexpr std::size_t kMost = 50;
    for (const auto& row : rows) {  // some may be told twice, when the player scrolls fast, or too late
        const auto place = static_cast<std::size_t>(row.rank - 1);
        if (place < rows_.size()) rows_[place] = row;
        if (place == rows_.size()) rows_.push_back(row);
    }
    isComplete_ = rows.empty() || rows_.size() >= kMost;
}

std::optional<int> EventRanking::f_Next() {
    constexpr int kHalfAnHour = 30 * 60;
    const i32 now = GameSocket::GetInstance().f_GetServerTime();
    if (now >= begun_ + kHalfAnHour) {
        *this = {};
        begun_ = now;
    }
    return isComplete_ ? std::nullopt : std::optional(static_cast<int>(rows_.size()));
}
