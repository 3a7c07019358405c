#pragma once
#include "core/ui/PageCall.h"

// The goods that "UseGoodOnekeyPage" uses up.
struct UseGoodOnekeyParam {
    static constexpr auto page = UIPageName::UseGoodOnekeyPage;
    int goods;  // BaseGoodsDT
};
