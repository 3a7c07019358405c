/*
 * Checks payments and what depends on them by asking the realm directly. Paying with CS_Recharge
 * gives coins, and CS_RechargeCoin spends coins on a pack. Such purchases then open the awards for
 * the first recharge, the sign-in, the daily task and the week's fund. Each award is asked for
 * before and after its condition is met, so that the refusal is seen too.
 */
#include "activities/SevenActivityTaskPool.h"
#include "activities/SignPool.h"
#include "activities/WeekFundPool.h"
#include "framework/util/BaseTools.h"
#include "shop/FirstRechargePool.h"
#include "standin/Events.h"
#include "standin/RealmFixture.h"

namespace {
// kCoinPack is bought with money and brings kCoins coins, while kPack is bought with coins and
// costs kPackPrice of them.
constexpr int kCoinPack = 5, kCoins = 93, kPack = 3, kPackPrice = 16;

struct RechargeTest : RealmFixture {
    Player& player = makeRole("minh");
    int coins() { return player.money(eUserAttr_Coin); }
};

TEST_F(RechargeTest, APaymentThatHangsIsDeliveredOnceAndNeverLost) {
    // With the till hanging, the purchase is accepted but brings no coins yet. The order must
    // outlast the realm's restart and be told to the player when he enters again.
    realm->tillHangs = true;
    ASSERT_EQ(ask(player, CS_Recharge, kCoinPack), OR_Succeed);
    EXPECT_EQ(coins(), 0);
    realm.reset();
    realm = open();
    auto& back = realm->join("minh");
    const Text<33> order("TILL-1");
    back.enter();
    const auto news = back.takeNews();
    const auto told = std::ranges::find(news, SC_UnsettledPay, &Player::News::command);
    ASSERT_NE(told, news.end());
    EXPECT_EQ(told->body.f_GetBuf(), CreateSocketBuf(1, UnsettledPayMsg{{kCoinPack}, order}).f_GetBuf());
    EXPECT_EQ(ask(back, CS_PaySDK, Text<33>("TILL-9")), eOR_NotUserRecord);
    // The order is confirmed twice and both requests succeed, but the coins must be 93, not 186.
    for (int i = 0; i < 2; ++i) EXPECT_EQ(ask(back, CS_PaySDK, order), OR_Succeed);
    EXPECT_EQ(back.money(eUserAttr_Coin), kCoins);
}

// The client hears no message that is longer than it allows.
TEST_F(RechargeTest, WhoHasBoughtOftenCanStillLogIn) {
    constexpr int kOften = 2000;
    realm->ahead += 8 * BaseTools::kDay;
    for (int i = 0; i < kOften; ++i) remember(player, kPack, 0, kPackPrice);
    player.enter();
    // The records may come in several messages. Each begins with the number it holds, and together
    // these must make 2000, so that splitting loses and repeats none.
    int told = 0;
    for (const auto& [command, body] : player.takeNews()) {
        // The limit holds for the whole message, so the head is added to the body's length.
        EXPECT_LE(SocketPackTools::HEADLEN + body.f_GetLen(), SocketPackTools::kLongestReceived) << command;
        if (command == SC_RechargeRecord) told += ReadBuf(body.f_GetBuf()).f_ReadInt();
    }
    EXPECT_EQ(told, kOften);
}

TEST_F(RechargeTest, WhoPaysForTheFirstTimeGetsTwiceAsMuchAndAnAwardOnThreeDays) {
    constexpr int kStage = 1, kFirstDay = 0, kSecondDay = 1;
    EXPECT_EQ(ask(player, CS_RechargeCoin, kPack), eOR_ResLimit);
    EXPECT_EQ(ask(player, CS_FirstRecharge, kStage, kFirstDay), eOR_NotAllowBuyCond);
    ASSERT_EQ(ask(player, CS_Recharge, kCoinPack), OR_Succeed);
    // Returns what one purchase adds. The first gives 160 doubled, 320, and the second the plain
    // 160.
    const auto buy = [&] {
        const int before = player.money(eUserAttr_Sycee);
        EXPECT_EQ(ask(player, CS_RechargeCoin, kPack), OR_Succeed);
        return player.money(eUserAttr_Sycee) - before;
    };
    EXPECT_EQ(buy(), 320);
    EXPECT_EQ(buy(), 160);
    // Two packs cost 32 coins, which leaves 61 of 93, and the same 32 are added to the vip points.
    EXPECT_EQ(coins(), kCoins - 2 * kPackPrice);
    EXPECT_EQ(player.money(eUserAttr_Vip), 2 * kPackPrice);
    EXPECT_EQ(ask(player, CS_FirstRecharge, kStage, kFirstDay), OR_Succeed);
    EXPECT_EQ(ask(player, CS_FirstRecharge, kStage, kFirstDay), eOR_TimesLimit);
    // The second day's award is refused for being too early, not for want of payment: a day later
    // the same request succeeds.
    EXPECT_EQ(ask(player, CS_FirstRecharge, kStage, kSecondDay), eOR_OutOfTimeRange);
    realm->ahead += BaseTools::kDay;
    EXPECT_EQ(ask(player, CS_FirstRecharge, kStage, kSecondDay), OR_Succeed);
}

TEST_F(RechargeTest, WelfareRewardsWhatWasPaidInTime) {
    constexpr int kGrandSign = 1, kDearPack = 6, kTaskOfToday = 1104;
    // Coins that were given don't count as a recharge. The three awards are refused while he
    // merely has them and granted once he has spent some on a pack.
    player.give(EM_ResourceType::Money, eUserAttr_Coin, 1000);
    player.commit();
    EXPECT_EQ(ask(player, CS_UserSigned, kGrandSign), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_SevenDayAchieve, kTaskOfToday), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_WeekFundInfo), OR_Succeed);
    EXPECT_EQ(ask(player, CS_WeekFundSign, u8{1}), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_RechargeCoin, kDearPack), OR_Succeed);
    EXPECT_EQ(ask(player, CS_UserSigned, kGrandSign), OR_Succeed);
    EXPECT_EQ(ask(player, CS_SevenDayAchieve, kTaskOfToday), OR_Succeed);
    EXPECT_EQ(ask(player, CS_WeekFundInfo), OR_Succeed);
    EXPECT_EQ(ask(player, CS_WeekFundSign, u8{1}), OR_Succeed);

    realm->ahead += BaseTools::kDay;
    EXPECT_EQ(ask(player, CS_UserSigned, kGrandSign), eOR_NotAllowBuyCond) << "that was yesterday";
}
}  // namespace
