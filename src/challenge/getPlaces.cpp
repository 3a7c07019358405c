/*
 * Tells whether a wanted thing can be got in the trial tower, from the rebels or on patrol. Each
 * function gets its own copy of the way, writes into whyNot what stands against it now, if
 * anything, and returns it as the only one.
 */
#include "challenge/PageNames.h"
#include "challenge/PatrolParams.h"
#include "challenge/RebelArmyPool.h"
#include "challenge/TrialTowerPool.h"
#include "core/data/UserData.h"
#include "core/ui/UIHoldings.h"
#include "toolkit/GetPlace.h"

namespace {
WaysToGet inTower(WayToGet way, const Wanted&) {
    if (!DataPool::m_TrialTowerPool->isOpen()) way.whyNot = "Chưa mở";
    return {way};
}

// Feats with each fight, all else once a day for exploits.
WaysToGet fromRebels(WayToGet way, const Wanted& thing) {
    if (thing.f_IsIn(EM_ResourceType::Money, eUserAttr_BattleFeat)) return {way};
    const auto awards = DataPool::m_RebelArmyPool->f_GetExploitAward();
    const auto isIt = [&](const ExploitAward& award) { return thing.f_IsIn(award.m_ExploitAwardDT->award); };
    // Two questions in turn: whether the thing is among the exploit awards at all, and if so,
    // whether one of those is still unclaimed. An empty list of awards ends at the first.
    if (std::ranges::none_of(awards, isIt))
        way.whyNot = "Chưa có";
    else if (std::ranges::none_of(awards, [&](const ExploitAward& award) {
                 return isIt(award) && award.iState != EM_AwardGetState::AlreadyGet;
             }))
        way.whyNot = "Đã nhận";
    return {way};
}

// A hero brings home his own pieces.
WaysToGet onPatrol(WayToGet way, const Wanted& hero) {
    // The name goes into this call's copy, so it doesn't pile up from one hero to the next.
    way.desc.insert(0, ResourceCommonDT(EM_ResourceType::Card, hero.resourceId, 1).mName);
    if (!f_GetGoodNum(EM_ResourceType::Card, hero.resourceId)) way.whyNot = "Chưa có tướng";
    return {way};
}

const GetPlaces places{{UIPageName::TrialTowerPage, GetPlace::kAny, inTower},
                       {UIPageName::RebelArmy, GetPlace::kAny, fromRebels,
                        [] { DataPool::m_RebelArmyPool->f_CrusadeRebelInit(); }},
                       {PatrolPageParam::page, GetPlace::kAny, onPatrol}};
}  // namespace
