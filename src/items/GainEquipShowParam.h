#pragma once
#include <vector>

#include "core/data/ResourceCommonDT.h"
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

// What "GainEquipShowPage" celebrates: heroes, or a piece of equipment or treasure. It takes the place of the
// page that opens it.
struct GainEquipShowParam {
    static constexpr std::string_view page = "GainEquipShowPage";
    EM_ResourceType m_Type = EM_ResourceType::Card;
    std::vector<int> ids;  // their templates; the hero that comes on top of ten recruited ones is the last
    int num = 1;
    // Recruits the next hero. The player sees what that costs, unless he has just got ten.
    Callback<> m_OnCloseCallback = {};
};
