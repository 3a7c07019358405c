#pragma once
#include "core/ui/PageCall.h"
#include "events/PageNames.h"
#include "shop/PageNames.h"
#include "tables/GeneralTables.h"

// The event, an EventTimeDT, that a page shows.
template <const std::string_view& Page>
struct EventParam {
    static constexpr auto page = Page;
    int event;

    static EventParam f_From(const Value& given) { return {given.valueOr(EventTimeDT{}).iId}; }
};
using BattlePassParam = EventParam<UIPageName::BattlePassPage>;
using LevelGiftParam = EventParam<UIPageName::LevelGiftPage>;
using OnlineVoteAppParam = EventParam<UIPageName::OnlineVoteAppPage>;
using RankingPowerParam = EventParam<UIPageName::RankingPowerPage>;
using TripleMoneyParam = EventParam<UIPageName::TripleMoneyPage>;
