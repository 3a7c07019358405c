#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What "MutiOperatePage" asks the player: how many he wants to use, or to put together.
struct MutiOperateParam {
    static constexpr std::string_view page = "MutiOperatePage";
    std::string title = "Dùng nhiều";
    ResourceCommonDT mResourceData;
    int canUserTimes = 0;  // the most; 0: as many as he has
    std::string userHint = {};
    Callback<int> onConfirmOperateCallback = {};
};
