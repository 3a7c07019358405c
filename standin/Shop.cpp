/*
 * Sells goods for sycee and for what players have won: shops read from tables, goods at rising
 * prices, gift packs, sales of one day and shops drawn by lot. A sale looks up the row, refuses
 * what level, VIP level or limit forbid, and then settles price, goods and count. Table shops with
 * a push share kBought and kBoughtToday through timesOf, and paid redraws are counted there too;
 * the other sales keep lists or records of their own.
 */
#include "core/data/GameConst.h"
#include "core/util/BitTools.h"
#include "guild/LegionShopPools.h"
#include "pvp/CrossScores.h"
#include "shop/CurrencyShopPools.h"
#include "shop/EveryDayHotSalePool.h"
#include "shop/ShopGiftPool.h"
#include "shop/ShopGoods.h"
#include "shop/ShopResourcePool.h"
#include "shop/ShopStorePool.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Guild.h"
#include "standin/Realm.h"
#include "tables/ChallengeTables.h"
#include "tables/GeneralTables.h"
#include "tables/GuildTables.h"
#include "tables/PvpTables.h"
#include "tables/ShopTables.h"
#include "tables/TaskTables.h"

// All that is sold for what players win or find: nothing here costs real money.
namespace {
constexpr int kMostAtOnce = 999;

struct Purchase {
    i32 iId;  // the push that tells of it, and the row of its table
    i32 times;
};
const KeptList<Purchase> kBought{"bought"}, kBoughtToday{"boughtToday", 0, 0, Kept::ForTheDay};

// Puts the purchases of several shops into one list. Ids must stay below 10000, or two shops share
// a count: push 3 with id 10005 and push 4 with id 5 both give 40005.
int keyOf(int push, int id) { return push * 10'000 + id; }
// Adds the entry if there is none, so merely listing a shop creates entries too. The reference is
// to the kept number, and writing to it books the purchase.
i32& timesOf(Player& player, int push, int id, bool isDaily) {
    return player[isDaily ? kBoughtToday : kBought].findOrAdd(keyOf(push, id)).times;
}

void checkCount(int count) {
    // A count below 1 would turn price and goods around, and the upper bound keeps products such
    // as iNum * count small.
    if (count < 1 || count > kMostAtOnce) refuse(eOR_ParamErr);
}

// A shop whose goods stand in a table. What it hears and tells differs in the width of its numbers.
template <auto Table, int Push, class Id, class Times, int Currency = 0, bool TellsChange = false>
struct Shop {
    static void list(Player& player) {
        struct Told {
            Id id;
            Times times;
        };
        std::vector<Told> told;
        for (const auto& row : Table->f_GetAll())
            told.push_back({{static_cast<typename KeptAs<Id>::type>(row.iId)},
                            {static_cast<typename KeptAs<Times>::type>(goodsOf(player, row).times)}});
        if (TellsChange)
            player.tell(Push, 2, listOf(told));
        else
            player.tell(Push, listOf(told));
    }
    // All refusals by id, level and limit come before the payment. The count goes up last, and the
    // list sent then already shows it.
    static void sell(Player& player, Id id, Times count) {
        checkCount(count);
        const auto row = Table->f_GetSC(id);
        if (!row) refuse(eOR_NotDT);
        if constexpr (Push == SC_LegionShop) guildOf(player);
        const auto goods = goodsOf(player, *row);
        if (player.level() < f_GetOpenLevel(*row)) refuse(eOR_LevelLimit);
        // With a limit of 10 and 7 bought, a count of 3 passes and 4 is refused.
        if (goods.limit - goods.times < count) refuse(eOR_TimesLimit);
        player.pay(goods.aPrice, count);
        player.give(goods.goods, count);
        // A shop without a push, as BattleFeat, has no key for its purchases, so nothing is
        // counted and no list is sent.
        if (!Push) return;
        auto& times = timesOf(player, Push, id, goods.iRefreshType == 1);
        times = times + count;
        list(player);
    }
    static void sellOne(Player& player, Id id) { sell(player, id, {1}); }

private:
    // Replaces the times from the row with the player's own count. A refresh type of 1 takes
    // today's count, others the lasting one; sell must choose the same way when it books.
    template <class Row>
    static ShopGoods goodsOf(Player& player, const Row& row) {
        auto goods = f_GetShopGoods(row, 0, Currency);
        if (Push) goods.times = timesOf(player, Push, row.iId, goods.iRefreshType == 1);
        return goods;
    }
};
using Reputation = Shop<&tables::m_ReputationShopSC, SC_QueryReputation, i16, i32>;
using Legion = Shop<&tables::m_LegionShopSC, SC_LegionShop, i16, i32>;
using RunningMan = Shop<&tables::m_RunningManShopSC, SC_RunningManShopInit, u16, u16>;
using BattleFeat = Shop<&tables::m_BattleFeatShopSC, 0, i32, i32>;
using CrossServer = Shop<&tables::m_CrossServerBattleShopSC, SC_ShopCrossServInfo, i32, i32,
                         eUserAttr_CrossServerScore, true>;
using Chaos = Shop<&tables::m_ChaosBattleShopSC, SC_ShopChaosInfo, i32, i32, eUserAttr_ChaosScore, true>;

// The goods for sycee, whose price grows with each purchase of the day.
struct GoodsBought {
    i32 iId;
    u16 times;
};
const KeptList<GoodsBought> kGoodsBought{"shopGoods", SC_ShopResourceInfo, 0, Kept::ForTheDay};

void tellGoods(Player& player) { player.tell(kGoodsBought); }

void sellGoods(Player& player, int id, int count) {
    checkCount(count);
    const auto row = tables::m_ShopResourceSC.f_GetSC(id);
    if (!row) refuse(eOR_NotDT);
    if (player.level() < row->iShowLv) refuse(eOR_LevelLimit);
    auto& times = player[kGoodsBought].findOrAdd(id).times;
    if (times + count > ShopResourcePool::f_GetLimit(*row, player.vipLevel())) refuse(eOR_TimesLimit);
    // The prices start from what he has bought today, so they are worked out before times goes up;
    // otherwise he would pay for later and dearer steps.
    const auto price = ShopResourcePool::f_GetTotal(ShopResourcePool::f_GetPrices({id, row, times}), count);
    player.pay(eUserAttr_Sycee, static_cast<int>(price));
    times = static_cast<std::uint16_t>(times + count);
    player.give(static_cast<EM_ResourceType>(row->iType), row->iTempId, row->iNum * count);
    // Tasks count purchases and not pieces: a row with iNum 5 bought twice gives 10 pieces but
    // counts 2.
    if (row->iTempId == GameConst::EnergyGoodId) player.did<EM_DailyTaskCondition::ShopEnergyPill>(count);
    if (row->iTempId == GameConst::VigorGoodId) player.did<EM_DailyTaskCondition::ShopVigorPill>(count);
}

// Gift packs. The client is told of them as digits of one number.
struct GiftMask {
    i64 buyMask;
};
const KeptRecord<GiftMask> kGifts{"shopGifts", SC_ShopGiftInfo};

void sellGift(Player& player, int id) {
    constexpr int kDigits = 16;
    const auto gifts = tables::m_ShopGiftSC.f_GetAll();
    const auto gift = std::ranges::find(gifts, id, &ShopGiftDT::iId);
    if (gift == gifts.end()) refuse(eOR_NotDT);
    if (player.vipLevel() < gift->iVipLimit) refuse(eOR_VipLimit);
    // A gift owns the digit at its place in the table, from 1, not by its id. Moving or inserting
    // rows would hand the counts kept so far to other gifts.
    const int place = static_cast<int>(gift - gifts.begin()) + 1;
    auto& mask = player[kGifts].buyMask;
    if (BitTools::Digit(mask, place, kDigits) >= gift->iTimes) refuse(eOR_TimesLimit);
    player.pay(eUserAttr_Sycee, gift->iNewNum);
    BitTools::CountDigit(mask, place, kDigits);
    player.give(gift->goods);
}

void tellGifts(Player& player) { player.tell(SC_ShopGiftInfo, player[kGifts]); }

// What is cheap on one day of the carnival.
struct SaleBought {
    i32 iId;
    i16 times;
};
// Not kept for the day: a sale is open on a single day anyway, so its count needs no renewal.
const KeptList<SaleBought> kSales{"hotSales", SC_EveryDayHotSaleBuy};

void knowSales(Player&, int) {}

void sellOnSale(Player& player, i16 id) {
    const auto sale = tables::m_EveryDayHotSaleSC.f_GetSC(id);
    if (!sale) refuse(eOR_NotDT);
    if (sale->iDayNum != dayOf(player)) refuse(eOR_OutOfTimeRange);
    auto& times = player[kSales].findOrAdd(id).times;
    if (times >= sale->iBuyMax) refuse(eOR_TimesLimit);
    times = static_cast<std::int16_t>(times + 1);
    player.pay(EM_ResourceType::Money, sale->iConsumeType, sale->iConsumeNum);
    player.give(sale->goods);
}

// Six goods at a time, drawn by lot.
const KeptList<ShopStorePoolDT> kDrawn{"drawnGoods"};

const ShopRandDT& shopOf(int type) {
    const auto shop = f_GetShopRand(type);
    if (!shop) refuse(eOR_NotDT);
    return *shop;
}

// Draws without putting back, so that no row fills two slots. The set must have at least as many
// goods as there are slots. The weights are built anew for each slot, so that the drawn index fits
// what is left.
void draw(Player& player, ShopStorePoolDT& shop) {
    std::vector<RowRef<ShopRandGoodsDT>> left;
    for (const auto& goods : tables::m_ShopRandGoodsSC.f_GetAll())
        if (goods.iSetId == shopOf(shop.iId).iSetId) left.push_back(&goods);
    // Marks belong to slots and not to goods, so they must go when the slots are filled anew.
    shop.buyMask = 0;
    for (auto& slot : shop.goodsId) {
        std::vector<int> weights;
        for (const auto goods : left) weights.push_back(goods->iWeight);
        const int drawn = player.draw(weights);
        slot = left[static_cast<std::size_t>(drawn)]->iId;
        left.erase(left.begin() + drawn);
    }
}

// With the free draws that time has brought meanwhile, and those that he has paid for today.
ShopStorePoolDT& drawnBy(Player& player, int type) {
    const auto& rules = shopOf(type);
    auto* shop = player[kDrawn].find(type);
    if (!shop) {
        shop = &player[kDrawn].add({.iId = {static_cast<std::uint8_t>(type)},
                                    .propFreshTimes = {0},
                                    .freeTimes = {static_cast<std::int16_t>(rules.iFreeTimes)},
                                    .lastTime = {player.realm.now()}});
        draw(player, *shop);
    }
    // Only whole spans of iFreeCD count, and the rest is kept. With a span of 100 seconds, a
    // maximum of 5, 2 draws left and 250 seconds gone, he gets 2 more, and lastTime moves on by
    // 200, so 50 seconds count towards the next. At the maximum the clock is set to now, so no
    // waiting time is saved up. iFreeCD must not be 0.
    const int regained = (player.realm.now() - shop->lastTime) / rules.iFreeCD;
    shop->freeTimes = static_cast<std::int16_t>(std::min<int>(rules.iFreeTimes, shop->freeTimes + regained));
    shop->lastTime =
        shop->freeTimes == rules.iFreeTimes ? player.realm.now() : shop->lastTime + regained * rules.iFreeCD;
    // Looks with find, so that asking adds no entry. On a new day there is none, and the number
    // told falls back to 0.
    const auto* paid = player[kBoughtToday].find(keyOf(SC_ShopRandInfo, type));
    shop->propFreshTimes = static_cast<std::int16_t>(paid ? int{paid->times} : 0);
    return *shop;
}

void tellDrawn(Player& player, u8 type) { player.tell(SC_ShopRandInfo, drawnBy(player, type)); }

void sellDrawn(Player& player, u8 type, u8 slot) {
    auto& shop = drawnBy(player, type);
    if (slot >= shop.goodsId.size()) refuse(eOR_ParamErr);
    if (shop.CheckHasBuy(slot)) refuse(eOR_SellOut);
    const auto& goods = *tables::m_ShopRandGoodsSC.f_GetSC(shop.goodsId[slot]);
    player.pay({&goods.cost, 1});
    // Slots count from 0, digits from 1. The mark stays until draw clears it, so a slot sells once
    // per drawing.
    BitTools::CountDigit(shop.buyMask, slot + 1, static_cast<int>(shop.goodsId.size()));
    player.tell(SC_ShopRandInfo, shop);
    player.give(goods.goods);
}

void drawAgain(Player& player, u8 type) {
    auto& shop = drawnBy(player, type);
    const auto& rules = shopOf(type);
    auto& paid = timesOf(player, SC_ShopRandInfo, type, true);
    // Free draws are used up first and cost nothing. After them each draw counts against the day's
    // privilege and takes the item if he has enough of it, otherwise the coin.
    if (shop.freeTimes > 0) {
        shop.freeTimes = static_cast<std::int16_t>(shop.freeTimes - 1);
    } else {
        const auto limit = type == eShopCommon_Card ? eVip_ShopGodGeneralRefresh : eVip_AwakenShopRefresh;
        if (paid >= player.privilege(limit)) refuse(eOR_TimesLimit);
        paid = paid + 1;
        if (player.has(kGoods, rules.iItem) >= rules.iItemNum)
            player.pay(EM_ResourceType::Good, rules.iItem, rules.iItemNum);
        else
            player.pay(EM_ResourceType::Money, rules.iCoin, rules.iCoinNum);
    }
    // drawnBy filled this in before paid went up, so it is set again for the message.
    shop.propFreshTimes = static_cast<std::int16_t>(paid);
    draw(player, shop);
    player.tell(SC_ShopRandInfo, shop);
}

// Where a request carries no count, sellOne stands in for sell.
const Feature shops{
    {CS_ShopResourceInfo, tellGoods},
    {CS_ShopResourceBuy, sellGoods},
    {CS_ShopGiftInfo, tellGifts},
    {CS_ShopGiftBuy, sellGift},
    {CS_QueryReputation, Reputation::list},
    {CS_Reputation, Reputation::sellOne},
    {CS_LegionShopInfo, Legion::list},
    {CS_LegionShop, Legion::sellOne},
    {CS_RunningManShopInit, RunningMan::list},
    {CS_RunningManShopBuy, RunningMan::sell},
    {CS_BattleFeatBuy, BattleFeat::sell},
    {CS_ShopCrossServInfo, CrossServer::list},
    {CS_ShopCrossServBuy, CrossServer::sell},
    {CS_ShopChaosInfo, Chaos::list},
    {CS_ShopChaosBuy, Chaos::sell},
    {CS_EveryDayHotSaleInfo, knowSales},
    {CS_EveryDayHotSaleBuy, sellOnSale},
    {CS_ShopRandInfo, tellDrawn},
    {CS_ShopRandBuy, sellDrawn},
    {CS_ShopRandRefresh, drawAgain},
};
}  // namespace
