/*
 * Asks for gifts at chosen hours and checks that each is refused before its time or condition,
 * granted once and then refused for its limit. The fixture makes one player before a test begins,
 * and some tests add another to compare him with. tomorrowAt() and wait() push realm->ahead
 * forward, so the requests of a test build on the hour and on whatever was taken before them, and
 * their order matters. Gifts that nobody fetched are looked for in the list of awards after a
 * later request has let the realm catch up.
 */
#include "activities/ActivityCommonData.h"
#include "activities/NewServGiftPool.h"
#include "activities/OnlineAwardPool.h"
#include "activities/OpenServFundPool.h"
#include "activities/SevenActivityTaskPool.h"
#include "activities/SignPool.h"
#include "events/SevenStarPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Events.h"
#include "standin/RealmFixture.h"
#include "tables/ActivityTables.h"

namespace {
struct WelfareTest : RealmFixture {
    Player& player = makeRole("minh");

    // That hour of the next day, in Vietnam.
    void tomorrowAt(int hour) {
        // Goes on to the next midnight and then to the hour. At 15:00, which is second 54000,
        // tomorrowAt(8) adds 86400 - 54000 + 28800 = 61200 seconds, or 17 hours. At midnight
        // itself a whole day is added.
        realm->ahead += BaseTools::kDay - BaseTools::f_GetSecondOfDayByTime(realm->now()) + hour * 3600;
    }
    void wait(int seconds) { realm->ahead += seconds; }
};

TEST_F(WelfareTest, EachDayHasOneSignIn) {
    constexpr int kPeriod = 30 * BaseTools::kDay;
    // The period of 30 days runs from the first request, so its end is reckoned before the clock
    // is moved.
    const int end = BaseTools::f_GetDate(realm->now() + kPeriod);
    EXPECT_EQ(ask(player, CS_IsUserSigned), OR_Succeed);
    EXPECT_EQ(told<IsUserSignedMsg>(player, SC_IsUserSigned).GrandSignResetTimeStamp, end);
    EXPECT_EQ(ask(player, CS_UserSigned, int{DaySign}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_UserSigned, int{DaySign}), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_UserSigned, 2), eOR_ParamErr);
    // Midnight is enough for the next sign-in; 24 hours needn't have passed since the last.
    tomorrowAt(0);
    EXPECT_EQ(ask(player, CS_UserSigned, int{DaySign}), OR_Succeed);
}

TEST_F(WelfareTest, MealsAreServedAtTheirHours) {
    tomorrowAt(11);
    EXPECT_EQ(ask(player, CS_GetPower), eOR_NotAllowBuyCond);
    wait(3600);
    EXPECT_EQ(ask(player, CS_GetPower), OR_Succeed);
    EXPECT_EQ(ask(player, CS_GetPower), eOR_TimesLimit);
    // It is 18:00 now, and this meal is one of its own: having eaten at noon doesn't count against
    // it. Two hours later the answer is that of an hour without a meal, not that of a limit.
    wait(6 * 3600);
    EXPECT_EQ(ask(player, CS_GetPower), OR_Succeed);
    wait(2 * 3600);
    EXPECT_EQ(ask(player, CS_GetPower), eOR_NotAllowBuyCond);
}

TEST_F(WelfareTest, TheBowlOfWealthFillsOverTwoDays) {
    auto& other = makeRole("lan");  // who only looks on
    // One day at the bowl, from 8:00 on: as many visits as are allowed, a quarter of an hour
    // apart, and then one too many.
    const auto fill = [&] {
        tomorrowAt(8);
        // Refused even on the morning after a second bowl was filled. By then its sycee has left
        // the bowl, which is why the last of the five days is needed before the awards are
        // counted.
        EXPECT_EQ(ask(player, CS_GetWealthFortune), eOR_NotAllowBuyCond);
        for (int visit = 0; visit < ActivityCommonData::maxWealthTimes; ++visit) {
            EXPECT_EQ(ask(player, CS_GetWealth), OR_Succeed);
            EXPECT_NE(ask(player, CS_GetWealth), OR_Succeed) << "he only comes each quarter of an hour";
            // She is there at each visit too, so what the realm hands to both for these days
            // cancels out in the final comparison.
            EXPECT_EQ(ask(other, PING), OR_Succeed);
            wait(15 * 60);
        }
        EXPECT_EQ(ask(player, CS_GetWealth), eOR_TimesLimit);
    };
    // Two days fill the first bowl, which he opens himself. What it holds is the measure for the
    // second.
    fill(), fill();
    const int before = player.money(eUserAttr_Sycee);
    EXPECT_EQ(ask(player, CS_GetWealthFortune), OR_Succeed);
    EXPECT_EQ(ask(player, CS_GetWealthFortune), eOR_TimesLimit);
    const int inBowl = player.money(eUserAttr_Sycee) - before;
    fill(), fill(), fill();
    const auto untaken = [](Player& each) {
        int sycee = 0;
        for (const auto& award : each[kAwards])
            for (const auto& thing : award.m_Goods)
                if (award.m_CenterAwardType == kUntaken && thing.resourceId == eUserAttr_Sycee)
                    sycee += thing.resourceNum;
        return sycee;
    };
    // Beyond what both received, he must have been sent exactly one bowl, as large as the one he
    // opened.
    EXPECT_EQ(untaken(player), untaken(other) + inBowl) << "nobody has opened the second one";
}

TEST_F(WelfareTest, SymbolsCostMoreAndMoreAndOpenTheirChests) {
    player.give(EM_ResourceType::Money, eUserAttr_Vip, 100'000);
    player.commit();
    const int before = player.money(eUserAttr_Sycee);
    for (int symbol = 0; symbol < 5; ++symbol) {
        // Asked before each symbol, so the chest has to stay shut with four of them and open with
        // the fifth.
        EXPECT_EQ(ask(player, CS_GetTreasureBox, u8{1}), eOR_NotAllowBuyCond);
        EXPECT_EQ(ask(player, CS_LuckySymbol), OR_Succeed);
    }
    // The first symbol is free, and after it each price holds for two: 60 sycee for the five.
    EXPECT_EQ(before - player.money(eUserAttr_Sycee), 0 + 10 + 10 + 20 + 20);
    EXPECT_EQ(ask(player, CS_GetTreasureBox, u8{1}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_GetTreasureBox, u8{1}), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_GetTreasureBox, u8{5}), eOR_ParamErr);
}

TEST_F(WelfareTest, OnlyTimeInTheGameCountsForOnlineAwards) {
    tomorrowAt(8);
    player.enter();
    // Finds the first award of this weekday, and so has to run after the clock was moved. The
    // remainder turns a Sunday written as 7 into the 0 of f_GetDayOfWeekByTime() and leaves 1 to 6
    // alone. Without a row for the day it gives 0.
    const auto first = [this] {
        const int week = BaseTools::f_GetDayOfWeekByTime(realm->now());
        for (const auto& row : tables::m_OnlineAwardSC.f_GetAll())
            if (row.iWeek % 7 == week) return row.iId;
        return 0;
    }();
    EXPECT_EQ(ask(player, CS_OpenServOnlineAward, first), eOR_NotAllowBuyCond);
    wait(3600);
    player.enter();  // he was away
    // The hour lies before his latest enter() and adds nothing. The five minutes after it are
    // enough.
    EXPECT_EQ(ask(player, CS_OpenServOnlineAward, first), eOR_NotAllowBuyCond);
    wait(5 * 60);
    EXPECT_EQ(ask(player, CS_OpenServOnlineAward, first), OR_Succeed);
    EXPECT_EQ(ask(player, CS_OpenServOnlineAward, first), eOR_TimesLimit);
}

TEST_F(WelfareTest, AFundPaysBackItsBuyersByLevel) {
    constexpr int kLevel10 = 1, kLevel50 = 5;
    EXPECT_EQ(ask(player, CS_BuyOpenServFund), eOR_NotAllowBuyCond) << "not a VIP";
    player.give(EM_ResourceType::Money, eUserAttr_Vip, 100'000);
    player.give(EM_ResourceType::Money, eUserAttr_Sycee, 1500);
    player.hero().m_iLv = 20;
    player.commit();
    // Level 20 is above the 10 that this row wants, so what is still lacking is the fund itself.
    EXPECT_EQ(ask(player, CS_GetOpenServFund, kLevel10), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_BuyOpenServFund), OR_Succeed);
    EXPECT_EQ(ask(player, CS_BuyOpenServFund), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_GetOpenServFund, kLevel10), OR_Succeed);
    EXPECT_EQ(ask(player, CS_GetOpenServFund, kLevel10), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_GetOpenServFund, kLevel50), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_GetAllServFund, kLevel10), eOR_ParamErr) << "that one isn't for everybody";
}

TEST_F(WelfareTest, AGiftCodeWorksOnce) {
    EXPECT_EQ(ask(player, CS_CdkeyAward, Text<65>("SAIMA")), eOR_CdkeyInvalid);
    EXPECT_EQ(ask(player, CS_CdkeyAward, Text<65>("DAOVIEN")), OR_Succeed);
    EXPECT_EQ(ask(player, CS_CdkeyAward, Text<65>("DAOVIEN")), eOR_CdkeyUserLimit);
}

TEST_F(WelfareTest, ACardFromTheSevenStarsIsWorthWhatTheWheelShows) {
    constexpr int kPrize = 313;
    // The fields stand in the order in which the message carries them.
    struct CodeMsg {
        i32 card;
        Text<64> code;
    };
    // Holds for roles made from here on. The player of the fixture was made before it.
    realm->startLevel = 70;
    auto& winner = makeRole("an");
    EXPECT_EQ(ask(winner, CS_SevenStarGiftAwardKey, 1), OR_Succeed);
    // The message holds the code in a Text<64>, while the request wants a Text<65>.
    const Text<65> code(told<CodeMsg>(winner, SC_SevenStarGiftAwardKey).code);
    const int before = count(winner, kPrize);
    // The refusal mustn't use the code up, since its owner redeems it next.
    EXPECT_EQ(ask(player, CS_CdkeyAward, code), eOR_CdkeyInvalid) << "it is another player's";
    EXPECT_EQ(ask(winner, CS_CdkeyAward, code), OR_Succeed);
    EXPECT_EQ(count(winner, kPrize), before + 1);
    EXPECT_EQ(ask(winner, CS_CdkeyAward, code), eOR_CdkeyUserLimit);
}

TEST_F(WelfareTest, ANewcomerBeginsOnTheFirstDayAndAtMidnightTheSecondBegins) {
    constexpr int kLogin = 2101, kSecondDay = 2;
    // On the first day a task of the second is refused as a parameter, whereas the gift for
    // logging in lacks its condition. Midnight opens both.
    EXPECT_EQ(ask(player, CS_SevenDayAchieve, kLogin), eOR_ParamErr);
    EXPECT_EQ(ask(player, CS_ActLoginGiftNewServ, kSecondDay), eOR_NotAllowBuyCond);
    tomorrowAt(0);
    EXPECT_EQ(ask(player, CS_SevenDayAchieve, kLogin), OR_Succeed);
    EXPECT_EQ(ask(player, CS_ActLoginGiftNewServ, kSecondDay), OR_Succeed);
}

TEST_F(WelfareTest, TheCarnivalRewardsWhatWasReachedInTime) {
    constexpr int kLogin = 1101, kWins = 1105, kLastDay = 1701, kSecondDay = 2101, kOfToday = 3, kStone = 100;
    auto& other = makeRole("lan");
    // Claims that a task is done. Its award is a second request, CS_SevenDayTaskAward, which is
    // refused until the claim has succeeded.
    const auto finish = [this](int task) { return ask(player, CS_SevenDayAchieve, task); };
    wait((kOfToday - 1) * BaseTools::kDay);
    EXPECT_EQ(ask(player, CS_SevenDayTaskAward, kSecondDay), eOR_NotAllowBuyCond);
    EXPECT_EQ(finish(kWins), eOR_NotAllowBuyCond) << "what is counted here can't be claimed";
    EXPECT_EQ(finish(kLastDay), eOR_ParamErr);
    EXPECT_EQ(finish(kSecondDay), OR_Succeed);
    // The login of the first day needed no claim. That of the second was claimed above and is left
    // untaken on purpose, for the check at the end.
    EXPECT_EQ(ask(player, CS_SevenDayTaskAward, kLogin), OR_Succeed);
    EXPECT_EQ(ask(player, CS_SevenDayTaskAward, kLogin), eOR_TimesLimit);

    player.give(EM_ResourceType::Money, eUserAttr_Sycee, 5000);
    player.commit();
    EXPECT_EQ(ask(player, CS_SevenDayTaskHalfDiscount, u8{kOfToday}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_SevenDayTaskHalfDiscount, u8{kOfToday}), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_SevenDayTaskHalfDiscount, u8{kOfToday + 1}), eOR_ParamErr);
    // This is the twelfth day, when the carnival is over: nothing can be claimed or bought any
    // more.
    wait(9 * BaseTools::kDay);
    EXPECT_EQ(finish(1102), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_SevenDayTaskHalfDiscount, u8{1}), eOR_ParamErr);
    const auto stones = [&](Player& each) {
        // The request comes first, so that awards which fell due meanwhile are in the list before
        // it is read.
        EXPECT_EQ(ask(each, PING), OR_Succeed);
        int number = 0;
        for (const auto& award : each[kAwards])
            for (const auto& thing : award.m_Goods)
                if (thing.resourceId == kStone) number += thing.resourceNum;
        return number;
    };
    // The 20 stones belong to the task of the second day, claimed but not fetched. What both
    // players got cancels out, and the award can't be fetched by hand as well.
    EXPECT_EQ(stones(player), stones(other) + 20) << "he hasn't taken them in time";
    EXPECT_EQ(ask(player, CS_SevenDayTaskAward, kSecondDay), eOR_NotAllowBuyCond);
}
}  // namespace
