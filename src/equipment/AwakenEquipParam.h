#pragma once
#include "core/ui/UIFramwork.h"
#include "toolkit/Costs.h"

// The awakening item that "AwakenEquipPage" tells about.
struct AwakenEquipParam {
    static constexpr std::string_view page = "AwakenEquipPage";
    int m_ID;
    // The hero who needs it, and in which slot. For nobody the page only tells.
    std::int64_t heroId = 0;
    int m_Index = 0;
    Callback<> onChange = nullptr;  // after he has put it on, or it was made
};

// What making one takes. Those of the lowest quality aren't made.
Costs f_GetSynthesisCosts(int awakenEquip);
