/*
 * Checks buying in the shops: rising prices, daily limits, levels and drawn goods. have() gives
 * the player an exact sum first, so that each refusal or remainder can be foretold. Purchases go
 * to the realm directly, and the code, the purse and the goods are compared. Where a limit belongs
 * to a day or a wait, the clock is moved and the same request made again.
 */
#include "framework/util/BaseTools.h"
#include "shop/CurrencyShopPools.h"
#include "shop/ShopResourcePool.h"
#include "shop/ShopStorePool.h"
#include "standin/RealmFixture.h"

namespace {
// Twenty purchases at 100 leave 5000 of this fame, so the twenty-first is refused for the limit
// and not for lack of money.
constexpr int kEnergyPill = 2, kFame = 7'000;

struct ShopTest : RealmFixture {
    Player& player = makeRole("minh");

    void have(EM_UserAttrType money, int number) {
        // Pays away whatever he has first, so that he ends with exactly the number asked for.
        player.pay(money, player.money(money));
        player.give(EM_ResourceType::Money, money, number);
        player.commit();
    }
};

TEST_F(ShopTest, GoodsCostMoreWithEachPurchaseOfADayUntilTheLimit) {
    have(eUserAttr_Sycee, 100);
    // The first costs 20 and the second 30, which leaves 50 of 100. The third costs 40 and leaves
    // 10, too little for the 20 of the next day.
    EXPECT_EQ(ask(player, CS_ShopResourceBuy, kEnergyPill, 2), OR_Succeed);
    EXPECT_EQ(player.money(eUserAttr_Sycee), 100 - 20 - 30);
    // One purchase is still left today, but two are asked for. The request is refused whole
    // instead of being cut down to one.
    EXPECT_EQ(ask(player, CS_ShopResourceBuy, kEnergyPill, 2), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_ShopResourceBuy, kEnergyPill, 0), eOR_ParamErr);
    EXPECT_EQ(ask(player, CS_ShopResourceBuy, kEnergyPill, 1), OR_Succeed);
    EXPECT_EQ(ask(player, CS_ShopResourceBuy, kEnergyPill, 1), eOR_TimesLimit);
    EXPECT_EQ(count(player, 200), 3);
    realm->ahead += BaseTools::kDay;
    EXPECT_EQ(ask(player, CS_ShopResourceBuy, kEnergyPill, 1), eOR_Sycee) << "10 are left";
    have(eUserAttr_Sycee, 20);
    EXPECT_EQ(ask(player, CS_ShopResourceBuy, kEnergyPill, 1), OR_Succeed) << "another day, the first price";
}

TEST_F(ShopTest, ACurrencyShopTakesItsOwnCurrencyAndCounts) {
    have(eUserAttr_Fame, kFame);
    for (int i = 0; i < 20; ++i) ASSERT_EQ(ask(player, CS_Reputation, std::int16_t{1}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_Reputation, std::int16_t{1}), eOR_TimesLimit);
    EXPECT_EQ(player.money(eUserAttr_Fame), kFame - 20 * 100);
    // Each purchase brings 10 pieces, so 20 of them make 200.
    EXPECT_EQ(count(player, 100), 200);
    realm->ahead += BaseTools::kDay;
    EXPECT_EQ(ask(player, CS_Reputation, std::int16_t{1}), OR_Succeed);
}

TEST_F(ShopTest, NobodyBuysWhatHisLevelDoesNotShowHim) {
    constexpr int kFromLevel40 = 6;
    have(eUserAttr_BattleFeat, 300);
    EXPECT_EQ(ask(player, CS_BattleFeatBuy, kFromLevel40, 1), eOR_LevelLimit);
    // The refusal for his level must leave the money untouched.
    EXPECT_EQ(player.money(eUserAttr_BattleFeat), 300);
}

TEST_F(ShopTest, DrawnGoodsAreSoldOnceUntilOthersAreDrawn) {
    // Asks for the goods on offer and reads the message that answers. The news is emptied first,
    // so an older offer can't be taken for it.
    const auto shop = [&] {
        player.takeNews();
        EXPECT_EQ(ask(player, CS_ShopRandInfo, eShopCommon_Card), OR_Succeed);
        return told<ShopStorePoolDT>(player, SC_ShopRandInfo);
    };
    have(eUserAttr_GeneralSoul, 1'000);
    const auto first = shop();
    EXPECT_EQ(ask(player, CS_ShopRandBuy, eShopCommon_Card, std::uint8_t{2}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_ShopRandBuy, eShopCommon_Card, std::uint8_t{2}), eOR_SellOut);
    EXPECT_TRUE(shop().CheckHasBuy(2));
    // Uses up the free refreshes. New goods have been drawn by then, so the mark of the sold one
    // must be gone.
    for (int free = first.freeTimes; free > 0; --free)
        ASSERT_EQ(ask(player, CS_ShopRandRefresh, eShopCommon_Card), OR_Succeed);
    EXPECT_EQ(shop().buyMask, 0);
    const int soul = player.money(eUserAttr_GeneralSoul);
    EXPECT_EQ(ask(player, CS_ShopRandRefresh, eShopCommon_Card), OR_Succeed);
    EXPECT_LT(player.money(eUserAttr_GeneralSoul), soul) << "no more free ones";
    // With no free refresh left, three waits of 7200 seconds bring three back.
    realm->ahead += 3 * 7200;
    EXPECT_EQ(shop().freeTimes, 3);
}
}  // namespace
