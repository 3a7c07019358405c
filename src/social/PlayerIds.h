#pragma once
#include <cstdint>
#include <set>
#include <span>

#include "framework/net/SockBaseDT.h"

// Some players, or guilds, of whom the server says who came and who went.
struct PlayerIds : std::set<std::int64_t> {
    void f_Update(int change, std::span<const i64> told) {
        constexpr int kRemoved = 3;
        for (const std::int64_t id : told) change == kRemoved ? void(erase(id)) : void(insert(id));
    }
};
