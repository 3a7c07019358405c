/*
 * Checks the pools behind the welfare tabs: meals, the man of wealth, gifts for logging in, month
 * cards, signing in, funds and awards for time spent online. Each test loads the rows it needs,
 * sends the server's message and reads the states, and often the red dot that must agree with
 * them. Tables go in before the pools are built from them. In the state texts "-" stands for
 * locked, "+" for waiting, "." for taken and "x" for not on offer.
 */
#include "activities/ActivityCommonData.h"
#include "activities/LoginGiftPool.h"
#include "activities/NewServGiftPool.h"
#include "activities/OnlineAwardPool.h"
#include "activities/OpenServFundPool.h"
#include "activities/SevenActivityTaskPool.h"
#include "activities/SignPool.h"
#include "activities/TenSyceePool.h"
#include "activities/WeekFundPool.h"
#include "core/OfferFixture.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/util/GameTools.h"
#include "shop/RechargePool.h"
#include "tables/ActivityTables.h"
#include "tables/ShopTables.h"

namespace {
struct WelfarePoolsTest : OfferFixture {
    // The opening time is static, so the one set by the week fund's test is wiped here.
    ~WelfarePoolsTest() override { GameTools::OpenSeverTime = 0; }
};

TEST_F(WelfarePoolsTest, MealsAreServedTwiceADay) {
    // The state is a set of bits: 4 stands for the noon meal and 2 for the evening one. So 5 (101)
    // still allows lunch at 13:59 and 3 (011) doesn't, but 3 allows dinner at 18:59. With 6 both
    // are left, and at 11:59, 14:59 and 20:59 the hour alone forbids them.
    const struct {
        int hour, state;
        bool canEat;
    } cases[] = {{11, 6, false}, {12, 6, true}, {13, 5, true},  {13, 3, false}, {12, 0, false},
                 {14, 6, false}, {18, 3, true}, {19, 4, false}, {19, 1, false}, {20, 6, false}};
    auto& welfare = *DataPool::m_ActivityCommonData;
    for (const auto& [hour, state, canEat] : cases) {
        at({2026, 3, 2, hour, 59});
        // Both meals are open first, so each case starts alike whatever the last one left behind.
        game.say(SC_GetPower, 0, std::uint8_t{6});
        game.say(SC_GetPower, 0, static_cast<std::uint8_t>(state));
        EXPECT_EQ(welfare.f_CanEat(), canEat) << hour << " " << state;
        EXPECT_EQ(reddot(EM_ReddotMsgType::BanQuet), canEat);
    }
}

TEST_F(WelfarePoolsTest, WhatComesByTheClockIsShownByItself) {
    at({2026, 3, 2, 11, 59, 55});
    game.say(SC_GetPower, 0, std::uint8_t{6});
    // He returns 905 seconds after the time told, and 900 have passed. Lunch is also 5 seconds
    // away, so 11 seconds of waiting bring both dots with no further message.
    game.say(SC_WealthManInfo, WealthManInfoMsg{{}, {1}, {}, {}, {game.serverTime - 5 - 895}});
    EXPECT_EQ(reddot(EM_ReddotMsgType::BanQuet) + reddot(EM_ReddotMsgType::WealthMan), 0);
    app.advance(11);
    EXPECT_EQ(reddot(EM_ReddotMsgType::BanQuet), 1);
    EXPECT_EQ(reddot(EM_ReddotMsgType::WealthMan), 1);
}

TEST_F(WelfarePoolsTest, SixVisitsOfTheManOfWealthFillHisBowl) {
    use(tables::m_WealthManSC, "1@,1@,8@,100@,1@,7@,61");
    // The first number is added to the second only if it is 3 and the third is 0: 3 and 2 make 5,
    // but 2 and 3 make 3. A 1 in the fourth place means that the full bowl was taken. In the first
    // case the dot is for a visit still to come, in the second for the bowl.
    const struct {
        WealthManInfoMsg told;
        int total;
        bool full, waits;
    } cases[] = {{{{3}, {2}, {0}, {0}, {0}}, 5, false, true},
                 {{{3}, {3}, {0}, {0}, {0}}, 6, true, true},
                 {{{3}, {3}, {0}, {1}, {0}}, 6, false, false},
                 {{{3}, {3}, {1}, {0}, {0}}, 3, false, false},
                 {{{2}, {3}, {0}, {0}, {0}}, 3, false, false}};
    const auto& welfare = *DataPool::m_ActivityCommonData;
    for (const auto& [told, total, full, waits] : cases) {
        game.say(SC_WealthManInfo, told);
        EXPECT_EQ(welfare.WealthTotalTimes(), total);
        EXPECT_EQ(welfare.WealthTotalFortune(), total * 10);
        EXPECT_EQ(welfare.WealthBoxCanGet(), full);
        EXPECT_EQ(reddot(EM_ReddotMsgType::WealthMan), waits);
    }
    game.say(SC_WealthManInfo, WealthManInfoMsg{{}, {1}, {}, {}, {game.serverTime - 5 - 899}});
    EXPECT_EQ(reddot(EM_ReddotMsgType::WealthMan), 0) << "he comes again in a second";
}

TEST_F(WelfarePoolsTest, GiftsForLoggingInAreOpenInTheirTimeAndByDay) {
    const std::string open = "@,2020;1;1;0;0;0@,2030;1;1;0;0;0", over = "@,2020;1;1;0;0;0@,2021;1;1;0;0;0";
    use(tables::m_ActLoginGiftSC, "1@,1@,0@,@,1" + open + "|2@,1@,0@,@,3" + open + "|3@,1@,0@,@,5" + open +
                                      "|4@,1@,0@,@,2" + over + "|5@,2@,1|6@,2@,2|7@,2@,3");
    DataPool::f_InitPool();
    auto& welfare = *DataPool::m_ActivityCommonData;
    // Four days of logging in, with the first gift taken. The gifts are for days 1, 3 and 5; row 4
    // is past its time and isn't shown. Bit 0 stands for day 1, so day 3 is bit 2, as in 0b101
    // below.
    game.say(SC_ActLoginGiftInfo, std::uint8_t{4}, std::uint8_t{0b1});
    EXPECT_EQ(states(welfare.m_LoginGift), ".+-");
    // The gift has id 2, but the request names its day, 3.
    welfare.m_LoginGift.f_GetLoginGift(*welfare.m_LoginGift.f_GetForId(2)->row, {});
    game.expect(CS_ActLoginGift, std::uint8_t{3});
    game.say(SC_ActLoginGift, std::uint8_t{3}, std::uint8_t{0b101});
    EXPECT_EQ(states(welfare.m_LoginGift), "..-");
    EXPECT_EQ(reddot(EM_ReddotMsgType::LoginGift), 0);

    // One digit for each of seven days: 2 is taken, 1 waits and 0 is still closed. On day 2,
    // 2100000 leaves the second gift waiting, while 2200000 leaves nothing to take and closes the
    // offer.
    game.say(SC_NewServGift, 2, 2100000);
    EXPECT_EQ(states(welfare.m_LoginGiftNewServ), ".+-");
    EXPECT_TRUE(welfare.m_LoginGiftNewServ.IsOpenNewSvrGift());
    game.say(SC_ActLoginGiftNewServ, 2, 2200000);
    EXPECT_FALSE(welfare.m_LoginGiftNewServ.IsOpenNewSvrGift());
    game.say(SC_ActLoginGiftNewServ, 8, 2100000);
    EXPECT_FALSE(welfare.m_LoginGiftNewServ.IsOpenNewSvrGift()) << "the week is over";
    EXPECT_EQ(reddot(EM_ReddotMsgType::LoginGiftNewServ), 0);
}

TEST_F(WelfarePoolsTest, AMonthCardPaysOnceADay) {
    auto& welfare = *DataPool::m_ActivityCommonData;
    game.say(SC_QueryMonthCard, 12, 0, 0, 0);
    EXPECT_TRUE(welfare.f_GetMonthCard(Card25).f_IsCanGet());
    EXPECT_FALSE(welfare.f_GetMonthCard(Card50).f_IsBought());
    welfare.f_GetMonthCardSycee(Card25, {});
    game.expect(CS_GetMonthCardSycee, std::uint8_t{1});
    // Success alone ends today's payment; no new card info has to come.
    game.answer(CS_GetMonthCardSycee);
    EXPECT_FALSE(welfare.f_GetMonthCard(Card25).f_IsCanGet());
    EXPECT_EQ(reddot(EM_ReddotMsgType::MonthCardGet), 0);
}

TEST_F(WelfarePoolsTest, WhoHasPaidTodayMaySignInTwice) {
    use(tables::m_PaySC, "1@,6@,@,0@,0@,1@,6");
    use(tables::m_SignedSC, "1@,1|2@,2|3@,2|4@,2|5@,2");
    auto& signs = *DataPool::m_SignPool;
    // He has signed for the day, 9 times in all, and 3 times for the grand sign. The grand sign
    // also asks for a payment today, which hasn't been made.
    game.say(SC_IsUserSigned, IsUserSignedMsg{{2}, {1}, {0}, {9}, {3}, {0}, {20260401}});
    EXPECT_FALSE(signs.f_CanSign(DaySign));
    EXPECT_FALSE(signs.f_CanSign(GrandSign));
    EXPECT_EQ(reddot(EM_ReddotMsgType::GrandSign), 1) << "he hasn't seen it yet";
    signs.f_SeeGrandSign();
    EXPECT_EQ(reddot(EM_ReddotMsgType::GrandSign), 0);

    game.say(SC_RechargeRecord, 1, RechargeRecordMsg{{1}, {game.serverTime}, {0}});
    EXPECT_TRUE(signs.f_CanSign(GrandSign));
    game.say(SC_UserSigned, std::uint8_t{2}, std::uint8_t{4}, std::uint8_t{GrandSign});
    EXPECT_FALSE(signs.f_CanSign(GrandSign));
    EXPECT_EQ(signs.f_GetSign(GrandSign).signedCount, 4);
    EXPECT_EQ(signs.f_GetSign(DaySign).signedCount, 9);
    // Neither sign is marked as made today, but both counts are 4 and the table has four rows of
    // group 2, so no day is left.
    game.say(SC_IsUserSigned, IsUserSignedMsg{{2}, {0}, {0}, {4}, {4}, {0}, {20260401}});
    EXPECT_FALSE(signs.f_CanSign(DaySign) || signs.f_CanSign(GrandSign)) << "all days are signed";
    EXPECT_EQ(reddot(EM_ReddotMsgType::UserSign), 0);
}

TEST_F(WelfarePoolsTest, AWeekFundPaysForSevenDays) {
    // Fund 2 has fixed dates: on sale from 1 March until the 4th begins, and paying its buyers
    // until the 10th begins. Fund 1 goes by the opening on 2 March: on sale for seven calendar
    // days and paying until the 12th begins. Its first day starts at midnight, before the opening
    // hour.
    use(tables::m_WeekFundSC, "1@,1|2@,2@,20260301@,20260304@,20260310");
    const struct {
        int fund, bought, day, hour, today;
        const char* states;
    } cases[] = {{2, 0, 1, 0, 0, "-------"},   {2, 0, 3, 23, 2, "-------"}, {2, 0, 4, 0, -1, "xxxxxxx"},
                 {2, 1, 4, 0, 3, "+.++---"},   {2, 1, 9, 23, 8, "+.+++++"}, {2, 1, 10, 0, -1, "xxxxxxx"},
                 {1, 0, 2, 0, 0, "-------"},   {1, 0, 9, 0, -1, "xxxxxxx"}, {1, 1, 11, 23, 9, "+.+++++"},
                 {1, 1, 12, 0, -1, "xxxxxxx"}, {3, 1, 4, 0, -1, "xxxxxxx"}};
    const auto& pool = *DataPool::m_WeekFundPool;
    game.say(SC_OpenServTime, static_cast<int>(BaseTools::DateTime2time_t({2026, 3, 2, 10})));
    for (const auto& [fund, bought, day, hour, today, expected] : cases) {
        at({2026, 3, day, hour});
        // The bits 0b10 mark the second day as taken, hence the "." in second place. Days count
        // from 0, so on day 3 four awards are open: "+.++---".
        game.say(
            SC_WeekFundInfo,
            WeekFundInfoMsg{{static_cast<std::uint8_t>(fund)}, {static_cast<std::uint8_t>(bought)}, {0b10}});
        std::string shown;
        for (int each = 1; each <= 7; ++each) shown += letter(pool.f_GetState(each));
        EXPECT_EQ(pool.f_GetCurDay(), today) << fund << " on day " << day;
        EXPECT_EQ(shown, expected) << fund << " on day " << day;
        EXPECT_EQ(reddot(EM_ReddotMsgType::WeekFund), std::ranges::count(shown, '+'));
    }
}

TEST_F(WelfarePoolsTest, TheFundsAwardsWaitForTheLevelAndForOthers) {
    use(tables::m_OpenServFundSC, "1@,1@,@,@,5|2@,1@,@,@,0|3@,2@,@,@,100|4@,2@,@,@,200");
    DataPool::f_InitPool();
    const auto& pool = *DataPool::m_OpenServFundPool;
    EXPECT_EQ(states(pool), "----");
    // The fund is now bought and 150 others have bought it: enough for the 100 of row 3, not for
    // the 200 of row 4.
    game.say(SC_BuyOpenServFund, std::uint8_t{1}, 150);
    EXPECT_EQ(states(pool), "+-+-");
    game.say(SC_AllServFund, 1, 3);
    EXPECT_EQ(states(pool), "+-.-");
    EXPECT_EQ(reddot(EM_ReddotMsgType::ActOpenServFund), 1);
    EXPECT_EQ(reddot(EM_ReddotMsgType::ActOpenWelfare), 0);
}

TEST_F(WelfarePoolsTest, AwardsForComingBackAndForStaying) {
    use(tables::m_SyceeAwardSC, "1@,1|2@,2|3@,5");
    use(tables::m_OnlineAwardSC, "1@,7@,10|2@,7@,20|3@,1@,10|4@,0@,30");
    DataPool::f_InitPool();
    DataPool::m_UserData->m_LoginDays = 3;
    const auto& comingBack = *DataPool::m_TenSyceePool;
    EXPECT_EQ(states(comingBack), "++-");
    // Bit 0 is award 1. Award 3 shows as taken although its five days aren't reached, so what was
    // taken goes before the days. Once all three are taken the offer closes.
    game.say(SC_SyceeAwardInfo, 0, std::int64_t{0b101});
    EXPECT_EQ(states(comingBack), ".+.");
    EXPECT_TRUE(comingBack.f_CheckOpen());
    game.say(SC_SyceeAwardInfo, 0, std::int64_t{0b111});
    EXPECT_FALSE(comingBack.f_CheckOpen());

    const auto& staying = *DataPool::m_OnlineAwardPool;
    // 1199 seconds are one short of the 20 minutes that award 2 asks for, and the ping below adds
    // that second. Award 3 is for weekday 1 and isn't shown; those for 7 and 0 both are.
    game.say(SC_OpenServOnlineAwardInfo, 0, 1199, 2, OnlineAwardInfoMsg{{1}, {0}},
             OnlineAwardInfoMsg{{2}, {1}});
    EXPECT_EQ(states(staying), ".--") << "Sunday is 0 or 7";
    game.say(PING_Reps, ++game.serverTime);
    EXPECT_EQ(states(staying), ".+-") << "time goes on";
}
}  // namespace
