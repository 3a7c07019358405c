#pragma once
#include <string>

// What "AwardTipPage" lets float by.
struct AwardTipPageParam {
    std::string m_szTitle;
    int m_iAwardId;  // AwardDT
};
