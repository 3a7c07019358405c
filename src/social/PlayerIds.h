#pragma once
#include <cstdint>
#include <set>
#include <span>

#include "core/data/DailyQuery.h"

// Some players, or guilds, of whom the server says who came and who went. It tells all of them when it is
// asked.
struct PlayerIds : std::set<std::int64_t> {
    void f_Update(int change, std::span<const i64> told, DailyQuery& question) {
        enum { Loaded, Gained, Changed, Removed };
        if (change == Loaded && question.f_Begins()) clear();
        for (const std::int64_t id : told) {
            if (change == Loaded || change == Gained) insert(id);
            if (change == Removed) erase(id);
        }
    }
};
