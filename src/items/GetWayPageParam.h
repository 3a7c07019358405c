#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"

// What "GetWayPage" tells the player where to find.
struct GetWayPageParam {
    static constexpr auto page = UIPageName::GetWayPage;
    EM_ResourceType resourceType;
    int resourceId;
    Ref<UIFramwork> m_UIBase = nullptr;  // the page that he comes from, and goes back to
};
