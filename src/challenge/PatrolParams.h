#pragma once
#include <set>

#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What the pages of the patrols are opened with.

// The player's own lands, or at once the way to those of a friend.
struct PatrolPageParam {
    static constexpr std::string_view page = "PatrolPage";
    bool visits = false;
    static PatrolPageParam f_From(const Value& given) { return {given.valueOr(0) > 0}; }
};

struct PatrolLandParam {
    static constexpr std::string_view page = "PatrolLandPage";
    std::int64_t userId;
    int landId;
};

struct PatrolSelectCardParam {
    static constexpr std::string_view page = "PatrolSelectCardPage";
    std::set<int> taken;  // heroes who shall go elsewhere
    Callback<int> onChosen;
};

struct PatrolSelectTypeParam {
    static constexpr std::string_view page = "PatrolSelectTypePage";
    Callback<int> onChosen;
};

struct PatrolSelectTimeParam {
    static constexpr std::string_view page = "PatrolSelectTimePage";
    int type;
    Callback<int> onChosen;  // hears the hours
};

struct PatrolVisitFriendParam {
    static constexpr std::string_view page = "PatrolVisitFriendPage";
    std::int64_t shown;  // whose lands the player sees now
    Callback<std::int64_t> onVisited;
};
