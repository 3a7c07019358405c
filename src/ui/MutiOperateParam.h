#pragma once
#include <functional>

#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What "MutiOperatePage" asks the player: how many he wants to use, or to put together.
struct MutiOperateParam {
    static constexpr std::string_view page = "MutiOperatePage";
    std::string title = "Dùng nhiều";
    ResourceCommonDT mResourceData;
    std::function<int()> most;
    int hint = 0;  // a text that says how many that are
    Callback<int> onConfirmOperateCallback = {};
};
