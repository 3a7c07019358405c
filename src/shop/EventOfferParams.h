#pragma once
#include "core/ui/PageCall.h"
#include "tables/GeneralTables.h"

// The event, an EventTimeDT, that sells something for pay coins.
struct LevelGiftParam {
    static constexpr auto page = UIPageName::LevelGiftPage;
    int event;

    static LevelGiftParam f_From(const Value& given) { return {given.valueOr(EventTimeDT{}).iId}; }
};
struct TripleMoneyParam {
    static constexpr auto page = UIPageName::TripleMoneyPage;
    int event;

    static TripleMoneyParam f_From(const Value& given) { return {given.valueOr(EventTimeDT{}).iId}; }
};
