#pragma once
#include <string>

#include "core/ui/PageCall.h"

// What "AwardTipPage" lets float by.
struct AwardTipPageParam {
    static constexpr std::string_view page = "AwardTipPage";
    std::string m_szTitle;
    int m_iAwardId;  // AwardDT
};
