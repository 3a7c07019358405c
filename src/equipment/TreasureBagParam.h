#pragma once
#include "core/ui/PageCall.h"

struct TreasureBagParam {
    static constexpr auto page = UIPageName::TreasureBagPage;
    int tab = 0;  // 1: the fragments

    static TreasureBagParam f_From(const Value& given) { return {given.valueOr(0)}; }
};
