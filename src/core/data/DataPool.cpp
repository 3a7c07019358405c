#include "core/data/DataPool.h"

#include <memory>
#include <vector>

#include "activities/ActivityCommonData.h"
#include "activities/OnlineAwardPool.h"
#include "activities/OnlineVipAwardPool.h"
#include "activities/OpenServFundPool.h"
#include "activities/SevenActivityTaskPool.h"
#include "activities/SignPool.h"
#include "activities/SkyFortunePool.h"
#include "activities/TaskAchvPool.h"
#include "activities/TaskDailyPool.h"
#include "activities/TenSyceePool.h"
#include "activities/WeekFundPool.h"
#include "battle/AFKPool.h"
#include "battle/BattleDataPool.h"
#include "boot/GameNoticePool.h"
#include "challenge/PatrolPool.h"
#include "challenge/RebelArmyPool.h"
#include "challenge/RunningManPool.h"
#include "challenge/TrialTowerPool.h"
#include "core/data/AwardPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/util/WordFilter.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonPool.h"
#include "engine/Log.h"
#include "equipment/AwakenEquipPool.h"
#include "equipment/EquipFragmentPool.h"
#include "equipment/EquipPool.h"
#include "equipment/TreasureFragmentPool.h"
#include "equipment/TreasurePool.h"
#include "events/EventTimePool.h"
#include "events/GodDressPool.h"
#include "events/NewYearActivityPool.h"
#include "events/NewYearSellingPool.h"
#include "events/NewYearSignPool.h"
#include "events/RankGiftPool.h"
#include "events/RankingPowerAwardPool.h"
#include "events/RedPacketExchangePool.h"
#include "events/RedPacketTaskPool.h"
#include "events/SevenStarPool.h"
#include "events/TimeDiscountPool.h"
#include "events/TotalConsumptionPool.h"
#include "events/TurntablePool.h"
#include "events/ValentinesDayPool.h"
#include "guild/LegionBattlePool.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionInfor.h"
#include "guild/LegionPlayerPool.h"
#include "guild/LegionRankPool.h"
#include "guild/LegionRedPacketPool.h"
#include "guild/LegionShopPools.h"
#include "guild/LegionSkillPool.h"
#include "heroes/BattleFormPool.h"
#include "heroes/CardFragmentPool.h"
#include "heroes/CardPool.h"
#include "heroes/ClothArrayData.h"
#include "heroes/FashionableDressPool.h"
#include "heroes/ShopLotteryPool.h"
#include "heroes/TariningAndTacticalPool.h"
#include "heroes/TeamPool.h"
#include "items/BaseGoodsPool.h"
#include "pvp/ArenaPool.h"
#include "pvp/CardBattlePool.h"
#include "pvp/ChaosBattlePool.h"
#include "pvp/CrossServerBattlePool.h"
#include "pvp/GrabTreasurePool.h"
#include "pvp/RankListPool.h"
#include "shop/CurrencyShopPools.h"
#include "shop/EveryDayHotSalePool.h"
#include "shop/FirstRechargePool.h"
#include "shop/HistoryConstPool.h"
#include "shop/RechargeAwardPools.h"
#include "shop/RechargePool.h"
#include "shop/ShopGiftPool.h"
#include "shop/ShopResourcePool.h"
#include "shop/ShopStorePool.h"
#include "shop/VipGiftPool.h"
#include "social/BroadcastPool.h"
#include "social/ChatPool.h"
#include "social/FriendPool.h"
#include "social/GeneralPlayerPool.h"
#include "social/ViewPlayerLineUpPool.h"
#include "ui/BroadcastNoticePool.h"

namespace {
std::vector<std::unique_ptr<Target>> owned;

template <class Pool>
void create(Ref<Pool>& field) {
    guarded("making a pool", [&] {
        auto pool = std::make_unique<Pool>();
        field = pool.get();
        owned.push_back(std::move(pool));
    });
}
}  // namespace

// A pool may read those above it while it is made, and they hear each message before it.
void DataPool::f_InitPool() {
    owned.clear();
    create(m_HistoryConstPool);
    create(m_UserData);
    create(m_CardPool);
    create(m_BaseGoodsPool);
    create(m_CardFragmentPool);
    create(m_ShopResourcePool);
    create(m_TeamPool);
    create(m_ClosethArrayData);
    create(m_DungeonPool);
    create(m_DailyPveInfoPool);
    create(m_AwardPool);
    create(m_EquipPool);
    create(m_EquipFragmentPool);
    create(m_ShopLotteryPool);
    create(m_ShopGiftPool);
    create(m_ShopStorePool);
    create(m_shopReputationPool);
    create(m_SignPool);
    create(m_TreasurePool);
    create(m_TreasureFragmentPool);
    create(m_AwakenEquipPool);
    create(m_TaskDailyPool);
    create(m_TaskAchvPool);
    create(m_SevenActivityTaskPool);
    create(m_EveryDayHotSalePool);
    create(m_RechargePool);
    create(m_BattleDataPool);
    create(m_ActivityCommonData);
    create(m_RankGiftPool);
    create(m_TimeDiscountPool);
    create(m_OnlineAwardPool);
    create(m_SkyFortunePool);
    create(m_TenSyceePool);
    create(m_VipGiftPool);
    create(m_FirstRechargePool);
    create(m_WeekFundPool);
    create(m_GodDressPool);
    create(m_RedPacketExchangePool);
    create(m_RedPacketTaskPool);
    create(m_SingleRechargePool);
    create(m_MutiRechargePool);
    create(m_GeneralPlayerPool);
    create(m_FriendPool);
    create(m_ChatPool);
    create(m_BattleFormPool);
    create(m_OpenServFundPool);
    create(m_ArenaPool);
    create(m_RebelArmyPool);
    create(m_GrabTreasurePool);
    create(m_RunningManPool);
    create(m_RunningManShopPool);
    create(m_ViewPlayerLineUpPool);
    create(m_PatrolPool);
    create(m_RankListPool);
    create(m_BroadcastPool);
    create(m_BroadcastNoticePool);
    create(m_GameNoticePool);
    create(m_FanshionableDressPool);
    create(m_NewYearSellingPool);
    create(m_NewYearActivityPool);
    create(m_ValentinesDayPool);
    create(m_NewYearSignPool);
    // TODO(dungeon): create(m_DialogPool);
    create(m_BlockWordPool);
    create(m_ReddotMessagePool);
    // TODO(dungeon): create(m_GuidancePool);
    create(m_BattleFeatShopPool);
    create(m_TotalConsumptionPool);
    create(m_CrossServerBattlePool);
    create(m_CrossServerBattleShopPool);
    create(m_TariningAndTacticalPool);
    create(m_ChaosBattlePool);
    create(m_ChaosBattleShopPool);
    create(m_AFKPool);
    create(m_CardBattlePool);
    create(m_TurntablePool);
    create(m_TrialTowerPool);
    create(m_SevenStarPool);
    create(m_EventTimePool);
    create(m_OnlineVipAwardPool);
    create(m_RankingPowerAwardPool);
    create(m_LegionInfor);
    create(m_LegionPlayerPool);
    create(m_ShopLegionPool);
    create(m_ShopTimeLimitPool);
    create(m_LegionSkillPool);
    create(m_LegionRedPacketPool);
    create(m_LegionRankPool);
    create(m_LegionDungeonPool);
    create(m_LegionBattlePool);
}
