#pragma once
#include <string>

#include "core/ui/PageCall.h"

// What "AwardTipPage" lets float by.
struct AwardTipPageParam {
    static constexpr auto page = UIPageName::AwardTipPage;
    std::string m_szTitle;
    int m_iAwardId;  // AwardDT
};
