#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/CommonParams.h"

// What "PopupMenuGoodsPage" asks the player about one thing that he has, gets or pays with.
struct PopupMenuGoodsParams : PopupMenuParams {
    static constexpr std::string_view page = "PopupMenuGoodsPage";
    ResourceCommonDT mResourceData;
    std::string mContent2 = {};  // below it
};
