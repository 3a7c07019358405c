/*
 * Makes the pools in a fixed order. f_RegPool files each maker under the place of its pool in
 * kOrder; f_InitPool then drops the old pools, runs the makers from the lowest place up and ends
 * with PoolPlace::f_TellAll. The makers stay filed, so f_InitPool can run again at a later login,
 * but a pool registered after it has to wait for the next run. The list only declares the classes
 * and knows them by an address, so it needs none of their headers.
 */
#include "core/data/DataPool.h"

#include <algorithm>
#include <map>
#include <vector>

#include "core/data/PoolOf.h"
#include "engine/Log.h"

// A pool may read those above it while it is made, and they hear each message before it. One that needs
// nobody, and that nobody needs, isn't here: it comes last.
static constexpr const void* kOrder[]{
    &kPoolKind<class ReddotMessagePool>,
    &kPoolKind<class HistoryConstPool>,
    &kPoolKind<class UserData>,
    &kPoolKind<class CardPool>,
    &kPoolKind<class BaseGoodsPool>,
    &kPoolKind<class CardFragmentPool>,
    &kPoolKind<class ShopResourcePool>,
    &kPoolKind<class TeamPool>,
    &kPoolKind<class ClothArrayData>,
    &kPoolKind<class DungeonPool>,
    &kPoolKind<class DailyPveInfoPool>,
    &kPoolKind<class AwardPool>,
    &kPoolKind<class EquipPool>,
    &kPoolKind<class EquipFragmentPool>,
    &kPoolKind<class ShopLotteryPool>,
    &kPoolKind<class ShopGiftPool>,
    &kPoolKind<class ShopStorePool>,
    &kPoolKind<class ShopReputationPool>,
    &kPoolKind<class SignPool>,
    &kPoolKind<class TreasurePool>,
    &kPoolKind<class TreasureFragmentPool>,
    &kPoolKind<class AwakenEquipPool>,
    &kPoolKind<class TaskDailyPool>,
    &kPoolKind<class TaskAchvPool>,
    &kPoolKind<class SevenActivityTaskPool>,
    &kPoolKind<class EveryDayHotSalePool>,
    &kPoolKind<class RechargePool>,
    &kPoolKind<class BattleDataPool>,
    &kPoolKind<class ActivityCommonData>,
    &kPoolKind<class RankGiftPool>,
    &kPoolKind<class TimeDiscountPool>,
    &kPoolKind<class OnlineAwardPool>,
    &kPoolKind<class SkyFortunePool>,
    &kPoolKind<class TenSyceePool>,
    &kPoolKind<class VipGiftPool>,
    &kPoolKind<class FirstRechargePool>,
    &kPoolKind<class WeekFundPool>,
    &kPoolKind<class GodDressPool>,
    &kPoolKind<class RedPacketExchangePool>,
    &kPoolKind<class RedPacketTaskPool>,
    &kPoolKind<class SingleRechargePool>,
    &kPoolKind<class MutiRechargePool>,
    &kPoolKind<class GeneralPlayerPool>,
    &kPoolKind<class FriendPool>,
    &kPoolKind<class ChatPool>,
    &kPoolKind<class BattleFormPool>,
    &kPoolKind<class OpenServFundPool>,
    &kPoolKind<class ArenaPool>,
    &kPoolKind<class RebelArmyPool>,
    &kPoolKind<class GrabTreasurePool>,
    &kPoolKind<class RunningManPool>,
    &kPoolKind<class RunningManShopPool>,
    &kPoolKind<class ViewPlayerLineUpPool>,
    &kPoolKind<class PatrolPool>,
    &kPoolKind<class RankListPool>,
    &kPoolKind<class BroadcastPool>,
    &kPoolKind<class BroadcastNoticePool>,
    &kPoolKind<class GameNoticePool>,
    &kPoolKind<class FashionableDressPool>,
    &kPoolKind<class NewYearSellingPool>,
    &kPoolKind<class NewYearActivityPool>,
    &kPoolKind<class ValentinesDayPool>,
    &kPoolKind<class NewYearSignPool>,
    &kPoolKind<class DialogPool>,
    &kPoolKind<class WordFilter>,
    &kPoolKind<class GuidancePool>,
    &kPoolKind<class BattleFeatShopPool>,
    &kPoolKind<class TotalConsumptionPool>,
    &kPoolKind<class CrossServerBattlePool>,
    &kPoolKind<class CrossServerBattleShopPool>,
    &kPoolKind<class TariningAndTacticalPool>,
    &kPoolKind<class ChaosBattlePool>,
    &kPoolKind<class ChaosBattleShopPool>,
    &kPoolKind<class AFKPool>,
    &kPoolKind<class CardBattlePool>,
    &kPoolKind<class TurntablePool>,
    &kPoolKind<class TrialTowerPool>,
    &kPoolKind<class SevenStarPool>,
    &kPoolKind<class EventTimePool>,
    &kPoolKind<class OnlineVipAwardPool>,
    &kPoolKind<class RankingPowerAwardPool>,
    &kPoolKind<class LegionInfor>,
    &kPoolKind<class LegionPlayerPool>,
    &kPoolKind<class LegionShopPool>,
    &kPoolKind<class ShopTimeLimitPool>,
    &kPoolKind<class LegionSkillPool>,
    &kPoolKind<class LegionRedPacketPool>,
    &kPoolKind<class LegionRankPool>,
    &kPoolKind<class LegionDungeonPool>,
    &kPoolKind<class LegionBattlePool>,
};

namespace {
// A static inside a function is made at the first call, so f_RegPool works even while the globals
// of other files are still being set up. It is a multimap because pools outside kOrder share one
// key; equal keys keep the order in which they were added.
std::multimap<std::ptrdiff_t, PoolMaker>& makers() {
    static std::multimap<std::ptrdiff_t, PoolMaker> inOrder;
    return inOrder;
}

// Keeps the pools alive until the next f_InitPool. A maker that throws adds nothing, so an index
// here needn't be the place in kOrder.
std::vector<std::unique_ptr<Target>> owned;
}  // namespace

// For a kind that isn't listed, find returns the end of kOrder, and the place is the length of the
// list, behind all that are listed. UserData gets 2 and CardPool 3, so CardPool is made later.
// Nothing is replaced: a kind that is registered twice is also made twice.
void f_RegPool(const void* kind, PoolMaker make) {
    makers().emplace(std::ranges::find(kOrder, kind) - kOrder, std::move(make));
}

void DataPool::f_InitPool() {
    // The old pools are destroyed before the first maker runs, so old and new ones never stand
    // here side by side.
    owned.clear();
    for (const auto& [place, make] : makers()) guarded("making a pool", [&] { owned.push_back(make()); });
    // Only after the loop, when each maker has had its turn.
    PoolPlace::f_TellAll();
}
