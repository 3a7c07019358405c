#pragma once
#include "core/ui/PageCall.h"

// The goods that "UseGoodOnekeyPage" uses up.
struct UseGoodOnekeyParam {
    static constexpr std::string_view page = "UseGoodOnekeyPage";
    int goods;           // BaseGoodsDT
    bool isAll = false;  // it begins with all of them, not with one
};
