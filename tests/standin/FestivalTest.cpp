/*
 * Goes through the trades, cheap goods, payment rewards and energy steps of a festival with a
 * single role. Goods and days are set between the requests, and the codes of the refusals tell a
 * missing condition from a used-up limit and from a festival that is over.
 */
#include "events/NewYearActivityPool.h"
#include "events/NewYearSellingPool.h"
#include "events/NewYearSignPool.h"
#include "events/RedPacketExchangePool.h"
#include "events/TotalConsumptionPool.h"
#include "framework/util/BaseTools.h"
#include "shop/RechargeAwardPools.h"
#include "standin/RealmFixture.h"

namespace {
struct FestivalTest : RealmFixture {
    Player& player = makeRole("minh");

    // The entries are joined by '#' and read kind;id;amount, so "2;361;10" adds ten of good 361.
    // The commit ends the change before the next request.
    void give(std::string_view things) {
        player.give(thingsIn(things));
        player.commit();
    }
    void wait(int days) { realm->ahead += days * BaseTools::kDay; }
};

TEST_F(FestivalTest, TradesAreCountedAndPaid) {
    const struct {
        int request;
        int id, limit;
    } trades[]{{CS_RedPacketExchange, 4, 5}, {CS_FestivalExchange, 2, 10}};
    for (const auto& [request, id, limit] : trades) {
        EXPECT_EQ(ask(player, request, id), eOR_ItemError);
        give("2;361;10#2;362;10#2;363;10#2;364;10#2;365;10");
        for (int time = 0; time < limit; ++time) EXPECT_EQ(ask(player, request, id), OR_Succeed);
        EXPECT_EQ(ask(player, request, id), eOR_TimesLimit);
        EXPECT_EQ(count(player, 361), 10 - limit);
        // Takes away what is left of good 361, 5 after the first trade, so that the second trade
        // also begins with too little and is refused with eOR_ItemError.
        player.pay(EM_ResourceType::Good, 361, 10 - limit);
        player.commit();
    }
}

TEST_F(FestivalTest, CheapGoodsHaveTheirLimit) {
    constexpr int kTickets = 1, kLimit = 5, kPrice = 224;
    player.hero().m_iLv = 10;
    give("1;7;100000");
    const int before = player.money(eUserAttr_Sycee);
    const auto buy = [&](int number) {
        return ask(player, CS_NewYearSellingBuy, kTickets, static_cast<std::int16_t>(number));
    };
    // A negative number is refused like one above the limit; priced, it would give sycee back.
    EXPECT_EQ(buy(-1), eOR_TimesLimit);
    EXPECT_EQ(buy(kLimit + 1), eOR_TimesLimit);
    EXPECT_EQ(buy(kLimit), OR_Succeed);
    EXPECT_EQ(buy(1), eOR_TimesLimit);
    // 5 * 224 = 1120 sycee are spent, which is enough for the first award but not for the second.
    EXPECT_EQ(before - player.money(eUserAttr_Sycee), kLimit * kPrice);
    EXPECT_EQ(ask(player, CS_NewYearSyceeConsume, 1), OR_Succeed) << "that was enough for an award";
    EXPECT_EQ(ask(player, CS_NewYearSyceeConsume, 1), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_NewYearSyceeConsume, 2), eOR_NotAllowBuyCond);
}

TEST_F(FestivalTest, PaymentsAreRewardedAsLongAsItLasts) {
    constexpr int kPack = 3, kForSixteen = 1, kForFifty = 1;
    give("1;21;1000");
    const auto pay = [&] { EXPECT_EQ(ask(player, CS_RechargeCoin, kPack), OR_Succeed); };
    EXPECT_EQ(ask(player, CS_NewYearSign), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_NewYearSingleRechargeAward, kForSixteen), eOR_NotAllowBuyCond);
    pay();
    EXPECT_EQ(ask(player, CS_NewYearSign), OR_Succeed);
    EXPECT_EQ(ask(player, CS_NewYearSign), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_NewYearSingleRechargeAward, kForSixteen), OR_Succeed);
    EXPECT_EQ(ask(player, CS_NewYearSingleRechargeAward, kForSixteen), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_NewYearMultiRechargeAward, kForFifty), eOR_NotAllowBuyCond);
    // One payment was too little for this award; with these three there are four.
    for (int i = 0; i < 3; ++i) pay();
    EXPECT_EQ(ask(player, CS_NewYearMultiRechargeAward, kForFifty), OR_Succeed);
    wait(1);
    // Signing needs a payment on the same day, so yesterday's four don't help.
    EXPECT_EQ(ask(player, CS_NewYearSign), eOR_NotAllowBuyCond) << "that was yesterday";
    EXPECT_EQ(ask(player, CS_NewYearSingleRechargeAward, 2), eOR_NotAllowBuyCond);
    wait(2);
    // Its condition is still not met, yet the answer now names the time: the period is checked
    // before the condition.
    EXPECT_EQ(ask(player, CS_NewYearSingleRechargeAward, 2), eOR_OutOfTimeRange);
}

TEST_F(FestivalTest, EnergyLeadsAroundTheHouses) {
    EXPECT_EQ(ask(player, CS_NewYearStep), eOR_NotAllowBuyCond);
    // The energy spent is written down directly, without spending any. It is enough for one step,
    // and the second is refused.
    player[kMoneySpent].findOrAdd(eUserAttr_Energy).amount = 119;
    player.commit();
    EXPECT_EQ(ask(player, CS_NewYearStep), OR_Succeed);
    EXPECT_EQ(ask(player, CS_NewYearStep), eOR_NotAllowBuyCond);
}
}  // namespace
