#pragma once
#include "core/data/ResourceCommonDT.h"

// What "ItemsShowPage" lists: what is in a pack, for one.
struct ItemsShowParam {
    std::string m_title;
    AwardList m_listItem;
};
