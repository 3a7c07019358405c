#pragma once
#include "core/ui/PageCall.h"

// The day of the carnival whose goods "EveryDayHotSalePage" sells.
struct EveryDayHotSaleParam {
    static constexpr auto page = UIPageName::EveryDayHotSalePage;
    int day;

    static EveryDayHotSaleParam f_From(const Value& given) { return {given.valueOr(1)}; }
};
