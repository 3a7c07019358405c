#pragma once
#include "core/data/PoolRef.h"

// What the server told us, by feature. Each pool lives until the next login.
struct DataPool {
    // Makes all of them anew, so that they hear the sockets of that time.
    static void f_InitPool();

    // core/
    inline static PoolRef<class UserData> m_UserData;
    inline static PoolRef<class AwardPool> m_AwardPool;
    inline static PoolRef<class WordFilter> m_BlockWordPool;
    inline static PoolRef<class ReddotMessagePool> m_ReddotMessagePool;

    // shop/
    inline static PoolRef<class HistoryConstPool> m_HistoryConstPool;
    inline static PoolRef<class ShopResourcePool> m_ShopResourcePool;
    inline static PoolRef<class ShopGiftPool> m_ShopGiftPool;
    inline static PoolRef<class ShopStorePool> m_ShopStorePool;
    inline static PoolRef<class ShopReputationPool> m_shopReputationPool;
    inline static PoolRef<class EveryDayHotSalePool> m_EveryDayHotSalePool;
    inline static PoolRef<class RechargePool> m_RechargePool;
    inline static PoolRef<class VipGiftPool> m_VipGiftPool;
    inline static PoolRef<class FirstRechargePool> m_FirstRechargePool;
    inline static PoolRef<class SingleRechargePool> m_SingleRechargePool;
    inline static PoolRef<class MutiRechargePool> m_MutiRechargePool;
    inline static PoolRef<class RunningManShopPool> m_RunningManShopPool;
    inline static PoolRef<class BattleFeatShopPool> m_BattleFeatShopPool;
    inline static PoolRef<class CrossServerBattleShopPool> m_CrossServerBattleShopPool;
    inline static PoolRef<class ChaosBattleShopPool> m_ChaosBattleShopPool;

    // boot/
    inline static PoolRef<class GameNoticePool> m_GameNoticePool;

    // heroes/
    inline static PoolRef<class CardPool> m_CardPool;
    inline static PoolRef<class CardFragmentPool> m_CardFragmentPool;
    inline static PoolRef<class TeamPool> m_TeamPool;
    inline static PoolRef<class ClothArrayData> m_ClosethArrayData;
    inline static PoolRef<class ShopLotteryPool> m_ShopLotteryPool;
    inline static PoolRef<class BattleFormPool> m_BattleFormPool;
    inline static PoolRef<class FashionableDressPool> m_FanshionableDressPool;
    inline static PoolRef<class TariningAndTacticalPool> m_TariningAndTacticalPool;

    // items/
    inline static PoolRef<class BaseGoodsPool> m_BaseGoodsPool;

    // dungeon/
    inline static PoolRef<class DungeonPool> m_DungeonPool;
    inline static PoolRef<class DailyPveInfoPool> m_DailyPveInfoPool;
    inline static PoolRef<class DialogPool> m_DialogPool;
    inline static PoolRef<class GuidancePool> m_GuidancePool;

    // equipment/
    inline static PoolRef<class EquipPool> m_EquipPool;
    inline static PoolRef<class EquipFragmentPool> m_EquipFragmentPool;
    inline static PoolRef<class TreasurePool> m_TreasurePool;
    inline static PoolRef<class TreasureFragmentPool> m_TreasureFragmentPool;
    inline static PoolRef<class AwakenEquipPool> m_AwakenEquipPool;

    // activities/
    inline static PoolRef<class SignPool> m_SignPool;
    inline static PoolRef<class TaskDailyPool> m_TaskDailyPool;
    inline static PoolRef<class TaskAchvPool> m_TaskAchvPool;
    inline static PoolRef<class SevenActivityTaskPool> m_SevenActivityTaskPool;
    inline static PoolRef<class ActivityCommonData> m_ActivityCommonData;
    inline static PoolRef<class OnlineAwardPool> m_OnlineAwardPool;
    inline static PoolRef<class SkyFortunePool> m_SkyFortunePool;
    inline static PoolRef<class TenSyceePool> m_TenSyceePool;
    inline static PoolRef<class WeekFundPool> m_WeekFundPool;
    inline static PoolRef<class OpenServFundPool> m_OpenServFundPool;
    inline static PoolRef<class OnlineVipAwardPool> m_OnlineVipAwardPool;

    // battle/
    inline static PoolRef<class BattleDataPool> m_BattleDataPool;
    inline static PoolRef<class AFKPool> m_AFKPool;

    // events/
    inline static PoolRef<class RankGiftPool> m_RankGiftPool;
    inline static PoolRef<class TimeDiscountPool> m_TimeDiscountPool;
    inline static PoolRef<class GodDressPool> m_GodDressPool;
    inline static PoolRef<class RedPacketExchangePool> m_RedPacketExchangePool;
    inline static PoolRef<class RedPacketTaskPool> m_RedPacketTaskPool;
    inline static PoolRef<class NewYearSellingPool> m_NewYearSellingPool;
    inline static PoolRef<class NewYearActivityPool> m_NewYearActivityPool;
    inline static PoolRef<class ValentinesDayPool> m_ValentinesDayPool;
    inline static PoolRef<class NewYearSignPool> m_NewYearSignPool;
    inline static PoolRef<class TotalConsumptionPool> m_TotalConsumptionPool;
    inline static PoolRef<class TurntablePool> m_TurntablePool;
    inline static PoolRef<class SevenStarPool> m_SevenStarPool;
    inline static PoolRef<class EventTimePool> m_EventTimePool;
    inline static PoolRef<class RankingPowerAwardPool> m_RankingPowerAwardPool;

    // social/
    inline static PoolRef<class GeneralPlayerPool> m_GeneralPlayerPool;
    inline static PoolRef<class FriendPool> m_FriendPool;
    inline static PoolRef<class ChatPool> m_ChatPool;
    inline static PoolRef<class ViewPlayerLineUpPool> m_ViewPlayerLineUpPool;
    inline static PoolRef<class BroadcastPool> m_BroadcastPool;

    // pvp/
    inline static PoolRef<class ArenaPool> m_ArenaPool;
    inline static PoolRef<class GrabTreasurePool> m_GrabTreasurePool;
    inline static PoolRef<class RankListPool> m_RankListPool;
    inline static PoolRef<class CrossServerBattlePool> m_CrossServerBattlePool;
    inline static PoolRef<class ChaosBattlePool> m_ChaosBattlePool;
    inline static PoolRef<class CardBattlePool> m_CardBattlePool;

    // challenge/
    inline static PoolRef<class RebelArmyPool> m_RebelArmyPool;
    inline static PoolRef<class RunningManPool> m_RunningManPool;
    inline static PoolRef<class PatrolPool> m_PatrolPool;
    inline static PoolRef<class TrialTowerPool> m_TrialTowerPool;

    // guild/
    inline static PoolRef<class LegionInfor> m_LegionInfor;
    inline static PoolRef<class LegionPlayerPool> m_LegionPlayerPool;
    inline static PoolRef<class LegionShopPool> m_ShopLegionPool;
    inline static PoolRef<class ShopTimeLimitPool> m_ShopTimeLimitPool;
    inline static PoolRef<class LegionSkillPool> m_LegionSkillPool;
    inline static PoolRef<class LegionRedPacketPool> m_LegionRedPacketPool;
    inline static PoolRef<class LegionRankPool> m_LegionRankPool;
    inline static PoolRef<class LegionDungeonPool> m_LegionDungeonPool;
    inline static PoolRef<class LegionBattlePool> m_LegionBattlePool;

    // ui/
    inline static PoolRef<class BroadcastNoticePool> m_BroadcastNoticePool;
};
