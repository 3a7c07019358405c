/*
 * Judges whether raids and two kinds of cross battle are open as ways to get something. A barred
 * way is still returned, with its reason in whyNot.
 */
#include "equipment/TreasureFragmentPool.h"
#include "pvp/ChaosBattlePool.h"
#include "pvp/CrossServerBattlePool.h"
#include "pvp/GrabTreasureParams.h"
#include "pvp/PageNames.h"
#include "toolkit/GetPlace.h"

namespace {
// Nobody raids others for the pieces of a treasure that he doesn't collect.
WaysToGet byRaids(WayToGet way, const Wanted&) {
    // Without a treasure to go by, 0, the raids aren't barred.
    const int treasure = way.shown.valueOr(0);
    if (treasure && !DataPool::m_TreasureFragmentPool->f_Collects(treasure)) way.whyNot = "Chưa có mảnh";
    return {way};
}

template <auto& mode>
WaysToGet byFights(WayToGet way, const Wanted&) {
    const CrossBattlePool& pool = *mode;
    // Until the pool is known, fights are assumed rather than denied. Fights for sale count too: 0
    // left and 2 for sale is still open.
    const bool hasFights = !pool.f_IsKnown() || pool.m_Info().iLeftTimes > 0 || pool.f_GetTimesForSale() > 0;
    way.whyNot = !pool.f_IsHour() ? "Chưa đến giờ" : hasFights ? "" : "Hết lượt";
    return {way};
}

using namespace DataPool;
const GetPlaces places{{GrabTreasureParam::page, GetPlace::kAny, byRaids},
                       {UIPageName::CrossServerBattlePage, GetPlace::kAny, byFights<m_CrossServerBattlePool>},
                       {UIPageName::ChaosBattlePage, GetPlace::kAny, byFights<m_ChaosBattlePool>}};
}  // namespace
