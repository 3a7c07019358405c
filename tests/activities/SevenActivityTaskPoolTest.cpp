/*
 * Checks the tasks of the seven days after a server's opening against small tables: which are
 * reported as finished, when a day begins and ends, and what is sold on it. The opening is set to
 * 2 March at 10:00, and the clock is moved from there. `states` gives one sign for each task
 * shown: "-" for unfinished, "+" for an award that waits, "." for one that was taken.
 */
#include "activities/SevenActivityTaskPool.h"
#include "core/OfferFixture.h"
#include "core/net/SocketCommand.h"
#include "core/util/GameTools.h"
#include "tables/ShopTables.h"
#include "tables/TaskTables.h"

namespace {
struct SevenActivityTaskPoolTest : OfferFixture {
    struct Counted {
        u8 type;
        i32 value;
    };
    struct Award {
        i16 id;
        u8 isFinsh, isGain;
    };

    SevenActivityTaskPoolTest() {
        // id, day, text, page, page name, type, text, condition
        use(tables::m_SevenActivityTaskSC,
            "1@,1@,@,1@,@,1@,@,1|2@,1@,@,1@,@,3@,@,10|3@,1@,@,2@,@,16@,@,50|4@,1@,@,2@,@,31@,@,100|"
            "5@,2@,@,1@,@,1@,@,1|6@,2@,@,1@,@,3@,@,10");
        use(tables::m_HalfDiscountSC, "1@,@,2@,201@,1@,2@,55@,3");
        DataPool::f_InitPool();
        game.say(SC_OpenServTime, static_cast<int>(BaseTools::DateTime2time_t({2026, 3, 2, 10})));
        at({2026, 3, 2, 11});
    }
    // The opening time is static and would otherwise reach the tests that run after this one.
    ~SevenActivityTaskPoolTest() override { GameTools::OpenSeverTime = 0; }
};

TEST_F(SevenActivityTaskPoolTest, FinishedTasksAreReportedOnTheirDay) {
    auto& pool = *DataPool::m_SevenActivityTaskPool;
    setLevel(12);

    pool._LoadDate();
    game.expect(CS_SevenDayAchieve, 1);
    // A second load while the first report is unanswered sends nothing more. Reports go one at a
    // time: task 2 follows once task 1 is answered.
    pool._LoadDate();
    EXPECT_EQ(states(pool), "----") << "the server decides";
    game.answer(CS_SevenDayAchieve);
    EXPECT_EQ(states(pool), "+---");
    game.expect(CS_SevenDayAchieve, 2);
    game.answer(CS_SevenDayAchieve);
    EXPECT_EQ(states(pool), "++--");

    // Type 16 is met from above: task 3 asks for 50, so 51 falls short and 50 will do. Type 31 is
    // met at 100, hence task 4 is reported first. Its refusal leaves it unfinished and isn't
    // followed by a second try.
    game.say(SC_SevenDayTaskInfo, 2, Counted{{16}, {51}}, Counted{{31}, {100}});
    game.expect(CS_SevenDayAchieve, 4);
    game.answer(CS_SevenDayAchieve, eOR_ParamErr);
    game.say(SC_SevenDayTaskInfo, 1, Counted{{16}, {50}});
    game.expect(CS_SevenDayAchieve, 3);
    game.answer(CS_SevenDayAchieve);
    game.say(SC_SevenDayTaskAward, kChanged, 2, Award{{1}, {1}, {1}}, Award{{3}, {1}, {0}});
    EXPECT_EQ(states(pool), ".++-");

    at({2026, 3, 3, 9, 59});
    EXPECT_EQ(states(pool), ".++-") << "a day begins at the hour of the opening";
    at({2026, 3, 3, 10});
    app.advance(1);
    game.expect(CS_SevenDayAchieve, 5);
    game.answer(CS_SevenDayAchieve);
    game.expect(CS_SevenDayAchieve, 6);
    game.answer(CS_SevenDayAchieve, eOR_ParamErr);
    game.say(SC_SevenDayTaskAward, kChanged, 1, Award{{5}, {1}, {0}});
    EXPECT_EQ(reddot(EM_ReddotMsgType::SevenDayNumPage[0]), 2);
    EXPECT_EQ(reddot(EM_ReddotMsgType::SevenDayNumPage[1]), 1);
    // Three awards wait, two on the first day and one on the second, yet this dot counts 2, so it
    // is no sum of the tasks.
    EXPECT_EQ(reddot(EM_ReddotMsgType::SevenDayTask), 2);

    // Seven times 24 hours have passed. Reports stop, but the info can still be asked for and the
    // awards stay as they were.
    at({2026, 3, 9, 10});
    pool._LoadDate();
    pool.f_GetTaskInfo();
    game.hear(CS_SevenDayTaskInfo);
    EXPECT_EQ(game.timesHeard(CS_SevenDayAchieve), 6) << "it is over";
    EXPECT_EQ(states(pool), ".++-+-");
}

TEST_F(SevenActivityTaskPoolTest, NobodyIsLedToPayWhereItCountsForNothing) {
    SevenActivityTaskDT anything, payment;
    anything.iDayNum = payment.iDayNum = 2;
    payment.itype = eSevenDay_Recharge_X;
    // Day two begins on 3 March at 10:00. Payments count for it until that midnight, as they go by
    // the calendar; other tasks count until the seven days end on 9 March at 10:00.
    const struct {
        DateTime now;
        bool counts, paymentCounts;
    } cases[] = {{{2026, 3, 3, 23, 59}, true, true},
                 {{2026, 3, 4, 0}, true, false},
                 {{2026, 3, 9, 9, 59}, true, false},
                 {{2026, 3, 9, 10}, false, false}};
    for (const auto& [now, counts, paymentCounts] : cases) {
        at(now);
        EXPECT_EQ(SevenActivityTaskPool::f_StillCounts(anything), counts) << now.day;
        EXPECT_EQ(SevenActivityTaskPool::f_StillCounts(payment), paymentCounts) << now.day;
    }
}

TEST_F(SevenActivityTaskPoolTest, TheGoodsOfADayAreSoldUntilTheirLimit) {
    auto& pool = DataPool::m_SevenActivityTaskPool->m_HalfDiscountPool;
    const auto& goods = *pool.f_GetForId(1);
    // Three tenths of 55 are 16.5, and the price is the whole number below.
    EXPECT_EQ(pool.f_GetPrice(*goods.row), 16);
    EXPECT_EQ(pool.f_GetState(goods), EM_AwardGetState::Lock) << "he can't pay";
    // One record follows: goods 1, bought 2 times. The limit now decides the state, though he
    // still can't pay.
    game.say(SC_SevenDayTaskHalfDiscountInfo, 1, std::uint8_t{1}, std::int16_t{2});
    EXPECT_EQ(pool.f_GetState(goods), EM_AwardGetState::AlreadyGet);
}
}  // namespace
