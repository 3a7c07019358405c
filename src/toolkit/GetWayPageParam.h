#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"

// What "GetWayPage" tells the player where to find.
struct GetWayPageParam {
    static constexpr std::string_view page = "GetWayPage";
    EM_ResourceType resourceType;
    int resourceId;
};
