#include <algorithm>
#include <map>
#include <vector>

#include "core/data/PoolOf.h"
#include "engine/Log.h"

namespace {
// A pool may read those above it while it is made, and they hear each message before it.
constexpr const void* kOrder[]{
    &DataPool::m_HistoryConstPool,
    &DataPool::m_UserData,
    &DataPool::m_CardPool,
    &DataPool::m_BaseGoodsPool,
    &DataPool::m_CardFragmentPool,
    &DataPool::m_ShopResourcePool,
    &DataPool::m_TeamPool,
    &DataPool::m_ClosethArrayData,
    &DataPool::m_DungeonPool,
    &DataPool::m_DailyPveInfoPool,
    &DataPool::m_AwardPool,
    &DataPool::m_EquipPool,
    &DataPool::m_EquipFragmentPool,
    &DataPool::m_ShopLotteryPool,
    &DataPool::m_ShopGiftPool,
    &DataPool::m_ShopStorePool,
    &DataPool::m_shopReputationPool,
    &DataPool::m_SignPool,
    &DataPool::m_TreasurePool,
    &DataPool::m_TreasureFragmentPool,
    &DataPool::m_AwakenEquipPool,
    &DataPool::m_TaskDailyPool,
    &DataPool::m_TaskAchvPool,
    &DataPool::m_SevenActivityTaskPool,
    &DataPool::m_EveryDayHotSalePool,
    &DataPool::m_RechargePool,
    &DataPool::m_BattleDataPool,
    &DataPool::m_ActivityCommonData,
    &DataPool::m_RankGiftPool,
    &DataPool::m_TimeDiscountPool,
    &DataPool::m_OnlineAwardPool,
    &DataPool::m_SkyFortunePool,
    &DataPool::m_TenSyceePool,
    &DataPool::m_VipGiftPool,
    &DataPool::m_FirstRechargePool,
    &DataPool::m_WeekFundPool,
    &DataPool::m_GodDressPool,
    &DataPool::m_RedPacketExchangePool,
    &DataPool::m_RedPacketTaskPool,
    &DataPool::m_SingleRechargePool,
    &DataPool::m_MutiRechargePool,
    &DataPool::m_GeneralPlayerPool,
    &DataPool::m_FriendPool,
    &DataPool::m_ChatPool,
    &DataPool::m_BattleFormPool,
    &DataPool::m_OpenServFundPool,
    &DataPool::m_ArenaPool,
    &DataPool::m_RebelArmyPool,
    &DataPool::m_GrabTreasurePool,
    &DataPool::m_RunningManPool,
    &DataPool::m_RunningManShopPool,
    &DataPool::m_ViewPlayerLineUpPool,
    &DataPool::m_PatrolPool,
    &DataPool::m_RankListPool,
    &DataPool::m_BroadcastPool,
    &DataPool::m_BroadcastNoticePool,
    &DataPool::m_GameNoticePool,
    &DataPool::m_FanshionableDressPool,
    &DataPool::m_NewYearSellingPool,
    &DataPool::m_NewYearActivityPool,
    &DataPool::m_ValentinesDayPool,
    &DataPool::m_NewYearSignPool,
    &DataPool::m_DialogPool,
    &DataPool::m_BlockWordPool,
    &DataPool::m_ReddotMessagePool,
    &DataPool::m_GuidancePool,
    &DataPool::m_BattleFeatShopPool,
    &DataPool::m_TotalConsumptionPool,
    &DataPool::m_CrossServerBattlePool,
    &DataPool::m_CrossServerBattleShopPool,
    &DataPool::m_TariningAndTacticalPool,
    &DataPool::m_ChaosBattlePool,
    &DataPool::m_ChaosBattleShopPool,
    &DataPool::m_AFKPool,
    &DataPool::m_CardBattlePool,
    &DataPool::m_TurntablePool,
    &DataPool::m_TrialTowerPool,
    &DataPool::m_SevenStarPool,
    &DataPool::m_EventTimePool,
    &DataPool::m_OnlineVipAwardPool,
    &DataPool::m_RankingPowerAwardPool,
    &DataPool::m_LegionInfor,
    &DataPool::m_LegionPlayerPool,
    &DataPool::m_ShopLegionPool,
    &DataPool::m_ShopTimeLimitPool,
    &DataPool::m_LegionSkillPool,
    &DataPool::m_LegionRedPacketPool,
    &DataPool::m_LegionRankPool,
    &DataPool::m_LegionDungeonPool,
    &DataPool::m_LegionBattlePool,
};

std::multimap<std::ptrdiff_t, PoolMaker>& makers() {
    static std::multimap<std::ptrdiff_t, PoolMaker> inOrder;
    return inOrder;
}

std::vector<std::unique_ptr<Target>> owned;
}  // namespace

void f_RegPool(const void* place, PoolMaker make) {
    makers().emplace(std::ranges::find(kOrder, place) - kOrder, std::move(make));
}

void DataPool::f_InitPool() {
    owned.clear();
    for (const auto& [place, make] : makers()) guarded("making a pool", [&] { owned.push_back(make()); });
    PoolPlace::f_TellAll();
}
