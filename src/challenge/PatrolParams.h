#pragma once
#include <set>

#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What the pages of the patrols are opened with.

// The player's own lands, or at once the way to those of a friend.
struct PatrolPageParam {
    static constexpr auto page = UIPageName::PatrolPage;
    bool visits = false;
    static PatrolPageParam f_From(const Value& given) { return {given.valueOr(0) > 0}; }
};

struct PatrolLandParam {
    static constexpr auto page = UIPageName::PatrolLandPage;
    std::int64_t userId;
    int landId;
};

struct PatrolSelectCardParam {
    static constexpr auto page = UIPageName::PatrolSelectCardPage;
    std::set<int> patroling;  // heroes who can't go
    Callback<int> onChosen;
};

struct PatrolSelectTypeParam {
    static constexpr auto page = UIPageName::PatrolSelectTypePage;
    Callback<int> onChosen;
};

struct PatrolSelectTimeParam {
    static constexpr auto page = UIPageName::PatrolSelectTimePage;
    int type;
    Callback<int> onChosen;  // hears the hours
};

struct PatrolVisitFriendParam {
    static constexpr auto page = UIPageName::PatrolVisitFriendPage;
    std::int64_t shown;  // whose lands the player sees now
    Callback<std::int64_t> onVisited;
};
