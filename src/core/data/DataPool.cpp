#include "core/data/DataPool.h"

#include <memory>
#include <vector>

#include "boot/GameNoticePool.h"
#include "core/data/AwardPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/util/WordFilter.h"
#include "heroes/CardPool.h"
#include "items/BaseGoodsPool.h"

namespace {
std::vector<std::unique_ptr<Target>> owned;

template <class Pool>
void create(Ref<Pool>& field) {
    auto pool = std::make_unique<Pool>();
    field = pool.get();
    owned.push_back(std::move(pool));
}
}  // namespace

// A pool may read those above it while it is made, and they hear each message before it.
void DataPool::f_InitPool() {
    owned.clear();
    // TODO(shop): create(m_HistoryConstPool);
    create(m_UserData);
    // TODO(boot): create(m_CharacterPool);
    create(m_CardPool);
    create(m_BaseGoodsPool);
    // TODO(heroes): create(m_CardFragmentPool);
    // TODO(shop): create(m_ShopResourcePool);
    // TODO(heroes): create(m_TeamPool);
    // TODO(heroes): create(m_ClosethArrayData);
    // TODO(dungeon): create(m_DungeonPool);
    // TODO(dungeon): create(m_DailyPveInfoPool);
    create(m_AwardPool);
    // TODO(equipment): create(m_EquipPool);
    // TODO(equipment): create(m_EquipFragmentPool);
    // TODO(heroes): create(m_ShopLotteryPool);
    // TODO(shop): create(m_ShopGiftPool);
    // TODO(shop): create(m_ShopStorePool);
    // TODO(shop): create(m_shopReputationPool);
    // TODO(activities): create(m_SignPool);
    // TODO(equipment): create(m_TreasurePool);
    // TODO(equipment): create(m_TreasureFragmentPool);
    // TODO(equipment): create(m_AwakenEquipPool);
    // TODO(activities): create(m_TaskDailyPool);
    // TODO(activities): create(m_TaskAchvPool);
    // TODO(activities): create(m_SevenActivityTaskPool);
    // TODO(shop): create(m_EveryDayHotSalePool);
    // TODO(shop): create(m_RechargePool);
    // TODO(battle): create(m_BattleDataPool);
    // TODO(activities): create(m_ActivityCommonData);
    // TODO(events): create(m_RankGiftPool);
    // TODO(events): create(m_TimeDiscountPool);
    // TODO(activities): create(m_OnlineAwardPool);
    // TODO(activities): create(m_SkyFortunePool);
    // TODO(activities): create(m_TenSyceePool);
    // TODO(shop): create(m_VipGiftPool);
    // TODO(shop): create(m_FirstRechargePool);
    // TODO(activities): create(m_WeekFundPool);
    // TODO(events): create(m_GodDressPool);
    // TODO(events): create(m_RedPacketExchangePool);
    // TODO(events): create(m_RedPacketTaskPool);
    // TODO(shop): create(m_SingleRechargePool);
    // TODO(shop): create(m_MutiRechargePool);
    // TODO(social): create(m_GeneralPlayerPool);
    // TODO(social): create(m_FriendPool);
    // TODO(social): create(m_ChatPool);
    // TODO(heroes): create(m_BattleFormPool);
    // TODO(activities): create(m_OpenServFundPool);
    // TODO(pvp): create(m_ArenaPool);
    // TODO(challenge): create(m_RebelArmyPool);
    // TODO(pvp): create(m_GrabTreasurePool);
    // TODO(challenge): create(m_RunningManPool);
    // TODO(shop): create(m_RunningManShopPool);
    // TODO(social): create(m_ViewPlayerLineUpPool);
    // TODO(challenge): create(m_PatrolPool);
    // TODO(pvp): create(m_RankListPool);
    // TODO(social): create(m_BroadcastPool);
    // TODO(ui): create(m_BroadcastNoticePool);
    create(m_GameNoticePool);
    // TODO(heroes): create(m_FanshionableDressPool);
    // TODO(events): create(m_NewYearSellingPool);
    // TODO(events): create(m_NewYearActivityPool);
    // TODO(events): create(m_ValentinesDayPool);
    // TODO(events): create(m_NewYearSignPool);
    // TODO(dungeon): create(m_DialogPool);
    create(m_BlockWordPool);
    create(m_ReddotMessagePool);
    // TODO(dungeon): create(m_GuidancePool);
    // TODO(shop): create(m_BattleFeatShopPool);
    // TODO(events): create(m_TotalConsumptionPool);
    // TODO(pvp): create(m_CrossServerBattlePool);
    // TODO(shop): create(m_CrossServerBattleShopPool);
    // TODO(heroes): create(m_TariningAndTacticalPool);
    // TODO(pvp): create(m_ChaosBattlePool);
    // TODO(shop): create(m_ChaosBattleShopPool);
    // TODO(battle): create(m_AFKPool);
    // TODO(pvp): create(m_CardBattlePool);
    // TODO(heroes): create(m_TransmigrationCardPool);
    // TODO(equipment): create(m_TransmigrationTreasurePool);
    // TODO(events): create(m_TurntablePool);
    // TODO(challenge): create(m_TrialTowerPool);
    // TODO(events): create(m_SevenStarPool);
    // TODO(events): create(m_EventTimePool);
    // TODO(activities): create(m_OnlineVipAwardPool);
    // TODO(events): create(m_RankingPowerAwardPool);
}
