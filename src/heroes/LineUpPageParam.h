#pragma once
#include "core/ui/PageCall.h"

struct LineUpPageParam {
    static constexpr auto page = UIPageName::LineUpPage;
    static constexpr int kReinforcements = 7;
    int position = 0;  // of the hero to begin with, or the reinforcements

    static LineUpPageParam f_From(const Value& given) { return {given.valueOr(0)}; }
};
