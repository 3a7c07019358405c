#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"

// What "ItemsShowPage" lists: what is in a pack, for one.
struct ItemsShowParam {
    static constexpr auto page = UIPageName::ItemsShowPage;
    std::string m_title;
    AwardList m_listItem;
};
