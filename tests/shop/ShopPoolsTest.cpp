/*
 * Drives the shop pools with hand-made tables and server messages and reads back what could be
 * bought, at which price and with which red dots. Where goods come from tables, the tables are put
 * in place before the pools are initialised, since the pools take their rows from them. After
 * that, messages change the counts and the player's money, and some tests move the clock to see
 * daily limits begin anew. States are compared as strings with one sign per item: '+' can be had
 * now, '.' is used up and '-' is not open yet.
 */
#include "core/OfferFixture.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "pvp/CrossScores.h"
#include "shop/CurrencyShopPools.h"
#include "shop/FirstRechargePool.h"
#include "shop/HistoryConstPool.h"
#include "shop/RechargePool.h"
#include "shop/ShopGiftPool.h"
#include "shop/ShopResourcePool.h"
#include "shop/ShopStorePool.h"
#include "shop/VipGiftPool.h"
#include "tables/ChallengeTables.h"
#include "tables/PvpTables.h"
#include "tables/ShopTables.h"

namespace {
struct ShopPoolsTest : OfferFixture {
    // One entry as the server sends it: the id of the goods and how often they were bought.
    struct Bought {
        i32 id, times;
    };

    // VIP levels take 10, 20 ... points.
    ShopPoolsTest() {
        use(tables::m_VipPrivilegeSC,
            "1@,@,0@,10@,20@,30@,40@,50@,60@,70@,80@,90@,100@,110@,120@,130@,140@,150@,160");
    }
    // Sets the balance to this number; it doesn't add to it.
    void have(EM_UserAttrType money, int number) {
        game.say(SC_UserAttr, 1, UserAttrMsg{{static_cast<std::uint8_t>(money)}, {number}});
    }
};

TEST_F(ShopPoolsTest, EachPurchaseOfADayCostsMoreAndVipsBuyMore) {
    // id, type, good, name, number, level, place, refresh, time, discount, prices, limits
    use(tables::m_ShopResourceSC,
        "1@,2@,200@,@,1@,0@,0@,0@,0@,@,10;20;50@,1;3|2@,1@,8@,@,1@,0@,0@,0@,0@,@,5@,0");
    DataPool::f_InitPool();
    auto& shop = *DataPool::m_ShopResourcePool;
    const auto& potion = *shop.f_GetShopPoolDtByTypeAndId(EM_ResourceType::Good, 200);
    // The message carries the total bought so far, not one more purchase. The prices returned are
    // those of the purchases still to come.
    const auto buy = [&](int times) {
        game.say(SC_ShopResourceInfo, kChanged, 1, i32{1}, static_cast<std::uint16_t>(times));
        return fmt::format("{}", fmt::join(shop.f_GetPrices(potion), " "));
    };
    EXPECT_EQ(buy(0), "10 20 50");
    EXPECT_EQ(buy(1), "20 50");
    EXPECT_EQ(states(shop), ".+") << "money is sold without a limit";
    have(eUserAttr_Vip, 30);
    // With 30 points the larger limit of 3 applies, so one purchase no longer exhausts the potion.
    EXPECT_EQ(states(shop), "++");
    // Beyond the end of the price list the last price stays: after seven purchases the next still
    // costs 50.
    EXPECT_EQ(buy(7), "50");
    EXPECT_EQ(states(shop), ".+");
    startNextDay();
    EXPECT_EQ(states(shop), "++");
}

TEST_F(ShopPoolsTest, GiftsAreForVipsWhoCanPay) {
    // id, good, place, times, VIP level, old price, price
    use(tables::m_ShopGiftSC,
        "1@,2@,9@,1@,0@,1@,0@,9@,50|2@,2@,9@,1@,0@,2@,0@,9@,50|3@,2@,9@,1@,0@,1@,1@,9@,50");
    use(tables::m_VipGiftSC, "0@,|1@,|2@,|3@,");
    DataPool::f_InitPool();
    have(eUserAttr_Sycee, 51);
    // Read as decimal digits from the left, gifts 1 and 2 were bought once. That uses up gift 1,
    // while gift 2 allows two; gift 3 asks for VIP level 1.
    game.say(SC_ShopGiftInfo, std::int64_t{1'100'000'000'000'000});
    EXPECT_EQ(states(*DataPool::m_ShopGiftPool), ".+-");
    EXPECT_EQ(reddot(EM_ReddotMsgType::ShopGiftBuy), 1);
    // The price is 50, so going from 51 to 49 takes the last affordable gift away, with no message
    // from the shop itself.
    have(eUserAttr_Sycee, 49);
    app.advance(1);
    EXPECT_EQ(reddot(EM_ReddotMsgType::ShopGiftBuy), 0) << "it was spent elsewhere";

    have(eUserAttr_Vip, 10);
    // Bit n stands for the gift of level n. Ten points make level 1, whose bit is still clear
    // here; the second message sets just that bit, and the dot goes out.
    game.say(SC_VipGiftInfo, 0b1001);
    EXPECT_EQ(states(*DataPool::m_VipGiftPool), "+-") << "of his level, and of the next";
    EXPECT_EQ(reddot(EM_ReddotMsgType::VipGift), 1);
    game.say(SC_VipGiftInfo, 0b1011);
    EXPECT_EQ(reddot(EM_ReddotMsgType::VipGift), 0);
}

TEST_F(ShopPoolsTest, WhoPaysForTheFirstTimeIsRewardedForThreeDays) {
    use(tables::m_FirstRechargeSC, "1@,6|2@,100");
    use(tables::m_PaySC, "1@,6@,@,0@,0@,1@,6");
    // Three hours lie between the payment and the clock set below, but midnight has passed, so the
    // second day's award is open already. Days count by calendar, not by 24 hours.
    const auto start = static_cast<int>(BaseTools::DateTime2time_t({2026, 3, 2, 22}));
    at({2026, 3, 3, 1});
    game.say(SC_RechargeRecord, 1, RechargeRecordMsg{{1}, {start}, {0}});
    auto& pool = *DataPool::m_FirstRechargePool;
    // Tells the server's record of the days taken and the time it was over, then spells the states
    // of both stages, three days each. The second stage asks for 100 and stays closed, as 6 was
    // paid.
    const auto tell = [&](int day1, int day2, int day3, int over) {
        game.say(SC_FirstRechargeInfo, 0, 1,
                 FirstRechargePoolDT{{1}, {start}, {{{day1}, {day2}, {day3}}}, {over}});
        std::string text;
        for (const auto& stage : tables::m_FirstRechargeSC.f_GetAll())
            for (const int day : {0, 1, 2}) text += "+-."[static_cast<int>(pool.f_GetState(stage, day))];
        return text;
    };
    EXPECT_EQ(tell(0, 0, 0, 0), "++----");
    EXPECT_EQ(tell(0, 1, 0, 0), "+.----");
    EXPECT_EQ(reddot(EM_ReddotMsgType::FirstRecharge), 1);
    at({2026, 3, 4, 0});
    EXPECT_EQ(reddot(EM_ReddotMsgType::FirstRecharge), 2)
        << "another award waits, without a word of the server";
    EXPECT_EQ(tell(1, 1, 0, 0), "..+---");
    const int now = GameSocket::GetInstance().f_GetServerTime();
    // The offer stays open for less than a day after it was over: at 86399 seconds it is still
    // there, at 86400 it is gone.
    tell(1, 1, 1, now - BaseTools::kDay + 1);
    EXPECT_TRUE(pool.f_CheckIsOpen());
    tell(1, 1, 1, now - BaseTools::kDay);
    EXPECT_FALSE(pool.f_CheckIsOpen());
}

TEST_F(ShopPoolsTest, ACurrencyShopShowsWhatThePlayersLevelAllows) {
    // id, level, good, place, limit, price
    use(tables::m_CrossServerBattleShopSC,
        "1@,0@,2@,201@,5@,9@,3@,70|2@,0@,2@,202@,5@,1@,0@,80|3@,20@,2@,203@,5@,5");
    // id, level, shelf, good, who, value, refresh, limit, discount, prices
    use(tables::m_RunningManShopSC, "1@,0@,2@,6@,31@,1@,3@,50@,1@,5@,80@,1@,14@,700@,1@,8@,40000000");
    DataPool::f_InitPool();
    auto& scores = f_GetCurrencyShop(eShopMuti_CrossServerBattle);
    // Id 99 is in no table row and must be passed over without harm to the rest.
    game.say(SC_ShopCrossServInfo, 0, 2, Bought{{1}, {2}}, Bought{{99}, {1}});
    auto goods = scores.f_GetGoods();
    ASSERT_EQ(goods.size(), 2U);
    // Places 1 and 9 put id 2 before id 1. The third row asks for level 20 and isn't listed.
    EXPECT_EQ(goods[0].iId, 2) << "in the order of their places";
    EXPECT_EQ(goods[1].times, 2);
    EXPECT_EQ(goods[1].limit, 3);
    EXPECT_EQ(goods[1].aPrice[0].iId, eUserAttr_CrossServerScore);
    EXPECT_EQ(goods[1].aPrice[0].iNum, 70);
    startNextDay();
    EXPECT_EQ(scores.f_GetGoods()[1].times, 0);

    goods = f_GetCurrencyShop(eShopMuti_RunningMan).f_GetGoods();
    ASSERT_EQ(goods.size(), 1U);
    EXPECT_EQ(goods[0].iStoreTabNo, 2);
    // The table holds what is left to pay, 80 percent, and the goods show what is taken off. The
    // old price is computed back: 40,000,000 / 0.8 = 50,000,000.
    EXPECT_EQ(goods[0].iReduction, 20);
    EXPECT_EQ(goods[0].aPrice[1].iNum, 40'000'000);
    EXPECT_EQ(goods[0].aOldPrice[1], 50'000'000);
    EXPECT_THROW(f_GetCurrencyShop(static_cast<EM_ShopMutiType>(99)), std::out_of_range);
}

TEST_F(ShopPoolsTest, GoodsDrawnByLotAreBoughtOnce) {
    use(tables::m_ShopRandGoodsSC, "11@,1@,4@,1204@,1");
    game.say(SC_ShopRandInfo, ShopStorePoolDT{{eShopCommon_Awaken}, {3}, {1}, {0}, {101}, {{{11}, {404}}}});
    const auto& shop = *DataPool::m_ShopStorePool->f_GetForId(eShopCommon_Awaken);
    std::string bought;
    for (int slot = 0; slot < 6; ++slot) bought += shop.CheckHasBuy(slot) ? '.' : '+';
    // The 101 in the message is read as six decimal digits, 000101, so the slots 3 and 5 are
    // bought.
    EXPECT_EQ(bought, "+++.+.");
    EXPECT_EQ(shop.f_GetGoods(0)->goods.iId, 1204);
    // Lot 404 has no table row, and such a slot gives null, which callers have to expect.
    EXPECT_EQ(shop.f_GetGoods(1), nullptr);
}

TEST_F(ShopPoolsTest, SpendingIsSummedByDay) {
    auto& spent = *DataPool::m_HistoryConstPool;
    game.say(SC_CostRecord, kLoaded, 2, CostRecordMsg{{20260301}, {10}}, CostRecordMsg{{20260302}, {5}});
    // A changed record replaces the sum of its day: the 2nd goes from 5 to 7, not to 12. Both ends
    // of the range count, so the last query gives 7 + 1.
    game.say(SC_CostRecord, kChanged, 2, CostRecordMsg{{20260302}, {7}}, CostRecordMsg{{20260303}, {1}});
    const auto day = [](int date) { return BaseTools::f_Data2Int(date); };
    EXPECT_EQ(spent.f_GetAppointTimeRanges(day(20260302), day(20260302)), 7);
    EXPECT_EQ(spent.f_GetAppointTimeRanges(day(20260301) + 1, day(20260303)), 8);
}
}  // namespace
