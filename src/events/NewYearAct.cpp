/*
 * Decides which festival activities are on and puts their end into words. Most of the answers come
 * from a pool's f_GetEnd, where 0 means that nothing is open and any other time counts as true.
 * The rest depend on game parameters, the player's level or a pool's own test. f_IsOpenNewYearAct
 * asks the same function for a chosen set of types, so a rule changed in _CheckOpenTime reaches
 * the festival button too.
 */
#include "events/NewYearAct.h"

#include <algorithm>
#include <array>
#include <functional>

#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "events/NewYearActivityPool.h"
#include "events/NewYearSellingPool.h"
#include "events/NewYearSignPool.h"
#include "events/RedPacketExchangePool.h"
#include "events/RedPacketTaskPool.h"
#include "events/TotalConsumptionPool.h"
#include "framework/util/BaseTools.h"
#include "shop/RechargeAwardPools.h"
#include "tables/GeneralTables.h"

namespace {
i32 level() { return DataPool::m_UserData->f_GetProperty(eUserAttr_Level); }
}  // namespace

std::string f_GetFestivalEnd(std::int64_t end) {
    constexpr int kEnd = 1473;
    const auto date = BaseTools::time_t2DateTime(end);
    return tr(kEnd, date.day, date.month, std::to_string(date.year));
}

bool f_IsFestivalLevel() { return level() >= GameTools::f_GetGameParam(eParam_FestivalLevel).iParam1; }

bool _CheckOpenTime(EM_NewYearActType type) {
    constexpr int kMammonLevel = 25, kMammonDays = 40, kDogStep = 92;
    switch (type) {
        using enum EM_NewYearActType;
        case RedPacketExchange:
            return DataPool::m_RedPacketExchangePool->f_GetEnd();
        case RedPacketTask:
            // Tasks and recruit gifts share one pool, so each type filters out the other. Without
            // the filter, an open recruit gift would also open the task tab.
            return DataPool::m_RedPacketTaskPool->f_GetEnd(std::not_fn(RedPacketTaskPool::f_IsRecruitGift));
        case NewYearSelling:
            return DataPool::m_NewYearSellingPool->f_GetEnd();
        case MammonSendGifts: {  // has no tab any more, but opens the page for those that don't by themselves
            const auto& days = GameTools::f_GetGameParam(kMammonDays);
            // Calls this function again for three other types. That ends after one step because
            // MammonSendGifts isn't among them, and it must stay out of the list.
            return GameTools::f_CheckTime(days.iParam1, days.iParam2) &&
                   std::ranges::any_of(std::array{DogStep, MammonSendGiftsNew, FestivalExchange},
                                       _CheckOpenTime);
        }
        case None:
        case ValentinesDay:
            return false;
        case DogStep:
            return GameTools::f_GetGameParam(kDogStep).iParam1 == 1;
        case RecruitGift:
            return DataPool::m_RedPacketTaskPool->f_GetEnd(RedPacketTaskPool::f_IsRecruitGift);
        case SingleRecharge:
            return DataPool::m_SingleRechargePool->f_GetEnd();
        case MutiRecharge:
            return DataPool::m_MutiRechargePool->f_GetEnd();
        case TotalConst:
            return DataPool::m_TotalConsumptionPool->f_GetEnd();
        case MammonSendGiftsNew:
            // Needs both the level, 25 or more, and a gift to show; a player at level 24 doesn't
            // see it even on a gift day.
            return level() >= kMammonLevel && DataPool::m_NewYearActivityPool->f_GetMammonGift();
        case NewYearSign:
            return NewYearSignPool::f_IsOpen();
        case FestivalExchange:
            return DataPool::m_NewYearActivityPool->m_FestivalExchange.f_GetEnd();
    }
    // Reached only by a value that no case names, such as a number converted to the enum.
    return false;
}

bool f_IsOpenNewYearAct() {
    using enum EM_NewYearActType;
    // DogStep, MammonSendGiftsNew and FestivalExchange are left out because MammonSendGifts
    // answers for them. They therefore open the festival only within the days that its parameter
    // sets, even when their own test passes.
    return std::ranges::any_of(std::array{RedPacketExchange, RedPacketTask, MammonSendGifts, NewYearSelling,
                                          RecruitGift, SingleRecharge, MutiRecharge, TotalConst, NewYearSign},
                               _CheckOpenTime);
}
