#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"

// What "ItemsShowPage" lists: what is in a pack, for one.
struct ItemsShowParam {
    static constexpr std::string_view page = "ItemsShowPage";
    std::string m_title;
    AwardList m_listItem;
};
