#pragma once
#include "engine/Ref.h"

// What the server told us, by feature. Each pool lives until the next login.
struct DataPool {
    // Makes all of them anew, so that they hear the sockets of that time.
    static void f_InitPool();

    // core/
    inline static Ref<class UserData> m_UserData;
    inline static Ref<class AwardPool> m_AwardPool;
    inline static Ref<class WordFilter> m_BlockWordPool;
    inline static Ref<class ReddotMessagePool> m_ReddotMessagePool;

    // shop/
    inline static Ref<class HistoryConstPool> m_HistoryConstPool;
    inline static Ref<class ShopResourcePool> m_ShopResourcePool;
    inline static Ref<class ShopGiftPool> m_ShopGiftPool;
    inline static Ref<class ShopStorePool> m_ShopStorePool;
    inline static Ref<class ShopReputationPool> m_shopReputationPool;
    inline static Ref<class EveryDayHotSalePool> m_EveryDayHotSalePool;
    inline static Ref<class RechargePool> m_RechargePool;
    inline static Ref<class VipGiftPool> m_VipGiftPool;
    inline static Ref<class FirstRechargePool> m_FirstRechargePool;
    inline static Ref<class SingleRechargePool> m_SingleRechargePool;
    inline static Ref<class MutiRechargePool> m_MutiRechargePool;
    inline static Ref<class RunningManShopPool> m_RunningManShopPool;
    inline static Ref<class BattleFeatShopPool> m_BattleFeatShopPool;
    inline static Ref<class CrossServerBattleShopPool> m_CrossServerBattleShopPool;
    inline static Ref<class ChaosBattleShopPool> m_ChaosBattleShopPool;

    // boot/
    inline static Ref<class GameNoticePool> m_GameNoticePool;

    // heroes/
    inline static Ref<class CardPool> m_CardPool;
    inline static Ref<class CardFragmentPool> m_CardFragmentPool;
    inline static Ref<class TeamPool> m_TeamPool;
    inline static Ref<class ClothArrayData> m_ClosethArrayData;
    inline static Ref<class ShopLotteryPool> m_ShopLotteryPool;
    inline static Ref<class BattleFormPool> m_BattleFormPool;
    inline static Ref<class FashionableDressPool> m_FanshionableDressPool;
    inline static Ref<class TariningAndTacticalPool> m_TariningAndTacticalPool;

    // items/
    inline static Ref<class BaseGoodsPool> m_BaseGoodsPool;

    // dungeon/
    inline static Ref<class DungeonPool> m_DungeonPool;
    inline static Ref<class DailyPveInfoPool> m_DailyPveInfoPool;
    inline static Ref<class DialogPool> m_DialogPool;
    inline static Ref<class GuidancePool> m_GuidancePool;

    // equipment/
    inline static Ref<class EquipPool> m_EquipPool;
    inline static Ref<class EquipFragmentPool> m_EquipFragmentPool;
    inline static Ref<class TreasurePool> m_TreasurePool;
    inline static Ref<class TreasureFragmentPool> m_TreasureFragmentPool;
    inline static Ref<class AwakenEquipPool> m_AwakenEquipPool;

    // activities/
    inline static Ref<class SignPool> m_SignPool;
    inline static Ref<class TaskDailyPool> m_TaskDailyPool;
    inline static Ref<class TaskAchvPool> m_TaskAchvPool;
    inline static Ref<class SevenActivityTaskPool> m_SevenActivityTaskPool;
    inline static Ref<class ActivityCommonData> m_ActivityCommonData;
    inline static Ref<class OnlineAwardPool> m_OnlineAwardPool;
    inline static Ref<class SkyFortunePool> m_SkyFortunePool;
    inline static Ref<class TenSyceePool> m_TenSyceePool;
    inline static Ref<class WeekFundPool> m_WeekFundPool;
    inline static Ref<class OpenServFundPool> m_OpenServFundPool;
    inline static Ref<class OnlineVipAwardPool> m_OnlineVipAwardPool;

    // battle/
    inline static Ref<class BattleDataPool> m_BattleDataPool;
    inline static Ref<class AFKPool> m_AFKPool;

    // events/
    inline static Ref<class RankGiftPool> m_RankGiftPool;
    inline static Ref<class TimeDiscountPool> m_TimeDiscountPool;
    inline static Ref<class GodDressPool> m_GodDressPool;
    inline static Ref<class RedPacketExchangePool> m_RedPacketExchangePool;
    inline static Ref<class RedPacketTaskPool> m_RedPacketTaskPool;
    inline static Ref<class NewYearSellingPool> m_NewYearSellingPool;
    inline static Ref<class NewYearActivityPool> m_NewYearActivityPool;
    inline static Ref<class ValentinesDayPool> m_ValentinesDayPool;
    inline static Ref<class NewYearSignPool> m_NewYearSignPool;
    inline static Ref<class TotalConsumptionPool> m_TotalConsumptionPool;
    inline static Ref<class TurntablePool> m_TurntablePool;
    inline static Ref<class SevenStarPool> m_SevenStarPool;
    inline static Ref<class EventTimePool> m_EventTimePool;
    inline static Ref<class RankingPowerAwardPool> m_RankingPowerAwardPool;

    // social/
    inline static Ref<class GeneralPlayerPool> m_GeneralPlayerPool;
    inline static Ref<class FriendPool> m_FriendPool;
    inline static Ref<class ChatPool> m_ChatPool;
    inline static Ref<class ViewPlayerLineUpPool> m_ViewPlayerLineUpPool;
    inline static Ref<class BroadcastPool> m_BroadcastPool;

    // pvp/
    inline static Ref<class ArenaPool> m_ArenaPool;
    inline static Ref<class GrabTreasurePool> m_GrabTreasurePool;
    inline static Ref<class RankListPool> m_RankListPool;
    inline static Ref<class CrossServerBattlePool> m_CrossServerBattlePool;
    inline static Ref<class ChaosBattlePool> m_ChaosBattlePool;
    inline static Ref<class CardBattlePool> m_CardBattlePool;

    // challenge/
    inline static Ref<class RebelArmyPool> m_RebelArmyPool;
    inline static Ref<class RunningManPool> m_RunningManPool;
    inline static Ref<class PatrolPool> m_PatrolPool;
    inline static Ref<class TrialTowerPool> m_TrialTowerPool;

    // guild/
    inline static Ref<class LegionInfor> m_LegionInfor;
    inline static Ref<class LegionPlayerPool> m_LegionPlayerPool;
    inline static Ref<class LegionShopPool> m_ShopLegionPool;
    inline static Ref<class ShopTimeLimitPool> m_ShopTimeLimitPool;
    inline static Ref<class LegionSkillPool> m_LegionSkillPool;
    inline static Ref<class LegionRedPacketPool> m_LegionRedPacketPool;
    inline static Ref<class LegionRankPool> m_LegionRankPool;
    inline static Ref<class LegionDungeonPool> m_LegionDungeonPool;
    inline static Ref<class LegionBattlePool> m_LegionBattlePool;

    // ui/
    inline static Ref<class BroadcastNoticePool> m_BroadcastNoticePool;
};
