#pragma once
#include "core/ui/PageCall.h"

// The goods that "UseGoodOnekeyPage" uses up.
struct UseGoodOnekeyParam {
    static constexpr auto page = UIPageName::UseGoodOnekeyPage;
    int goods;           // BaseGoodsDT
    bool isAll = false;  // it begins with all of them, not with one
};
