#pragma once
#include <algorithm>
#include <cstdint>
#include <span>
#include <vector>

#include "core/data/DailyQuery.h"

// Some players, or guilds, as they came: the server says who comes and who goes. It tells all of them when it
// is asked.
struct PlayerIds : std::vector<std::int64_t> {
    bool contains(std::int64_t id) const { return std::ranges::find(*this, id) != end(); }
    void f_Add(std::int64_t id) {
        if (!contains(id)) push_back(id);
    }
    void f_Update(int change, std::span<const i64> told, DailyQuery& question) {
        enum { Loaded, Gained, Changed, Removed };
        if (change == Loaded && question.f_Begins()) clear();
        for (const std::int64_t id : told) {
            if (change == Loaded || change == Gained) f_Add(id);
            if (change == Removed) std::erase(*this, id);
        }
    }
};
