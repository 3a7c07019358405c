/*
 * Tells where a wanted thing can be got among the events. Each row of places names a page, an
 * activity on it or kAny, and a function that turns a way and the wanted thing into the ways to
 * offer; the first two rows also carry a request that loads the pool which their function
 * searches. A way that can't be used now is still returned, with whyNot filled in.
 */
#include "core/util/GameTools.h"
#include "events/GodDressPool.h"
#include "events/NewYearAct.h"
#include "events/NewYearSellingPool.h"
#include "events/PageNames.h"
#include "events/RedPacketTaskPool.h"
#include "events/TurntablePool.h"
#include "tables/EquipTables.h"
#include "toolkit/GetPlace.h"

namespace {
constexpr auto kNotNow = "Chưa mở";

WaysToGet byTasks(WayToGet way, const Wanted& thing) {
    return f_FindOffer(std::move(way), thing, *DataPool::m_RedPacketTaskPool, &RedPacketTaskDT::szAward);
}

WaysToGet onSale(WayToGet way, const Wanted& thing) {
    // Puts the three columns of a sale into one triple, the form in which f_FindOffer can compare
    // it with the wanted thing.
    const auto goods = [](const NewYearSellingDT& row) {
        return ResourceTriple{row.iRescId, row.iSellId, row.iCount};
    };
    return f_FindOffer(std::move(way), thing, *DataPool::m_NewYearSellingPool, goods);
}

// The wanted thing isn't looked at: the wheel is offered for whatever leads here, and just its
// opening time decides about whyNot.
WaysToGet onWheel(WayToGet way, const Wanted&) {
    if (!DataPool::m_TurntablePool->f_GetOpenTime()) way.whyNot = kNotNow;
    return {way};
}

WaysToGet byDivineDraw(WayToGet way, const Wanted& thing) {
    const auto now = DataPool::m_GodDressPool->f_GetCur();
    // The null test has to come first, as iBuyAward is read from the current row. A closed event
    // and one that doesn't sell the thing get the same text.
    if (!now || !thing.f_IsIn(now->iBuyAward)) way.whyNot = kNotNow;
    return {way};
}

constexpr int activity(EM_NewYearActType type) { return static_cast<int>(type); }
// The first two rows share a page and are told apart by the activity.
const GetPlaces places{{NewYearActParam::page, activity(EM_NewYearActType::RedPacketTask), byTasks,
                        [] { DataPool::m_RedPacketTaskPool->f_QueryInfo(); }},
                       {NewYearActParam::page, activity(EM_NewYearActType::NewYearSelling), onSale,
                        [] { DataPool::m_NewYearSellingPool->f_NewYearSellingInfo(); }},
                       {UIPageName::TurntablePage, GetPlace::kAny, onWheel},
                       {UIPageName::LimitGodEquipActPage, GetPlace::kAny, byDivineDraw}};
}  // namespace
