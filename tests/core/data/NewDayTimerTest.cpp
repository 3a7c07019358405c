/*
 * Checks that the start of a day on the server's clock is announced once, however that clock is
 * corrected. The tests set the clock, start the timer and let the loop run; daysAfter() then
 * delivers the queued messages and returns the count, a running total unless a test clears it.
 */
#include <gtest/gtest.h>

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/NewDayTimer.h"
#include "core/net/GameSocket.h"
#include "engine/MainLoop.h"

namespace {
constexpr int kMidnight = 1'577'811'600;  // 2020-01-01 00:00:00 in Vietnam
constexpr int kDay = 24 * 60 * 60;

struct NewDayTimerTest : testing::Test, Target {
    MainLoop& loop = MainLoop::instance();
    NewDayTimer timer;
    int days = 0;

    NewDayTimerTest() {
        gameMessages().f_AddListener(MessageDef::TheNextDay, {this, [this](const Value&) { ++days; }});
    }
    // The loop is a singleton, so a changed time scale would last into the next test.
    ~NewDayTimerTest() override { loop.setTimeScale(1); }

    static void setServerTime(int time) {
        auto& server = GameSocket::GetInstance();
        server.UpdateServerTime(time);
        // The clock may not show quite what it was told, so the second call adds the difference:
        // if it reads 3 seconds less, 3 more are told.
        server.UpdateServerTime(time + (time - server.f_GetServerTime()));
    }
    int daysAfter(double seconds) {
        loop.advance(seconds);
        gameMessages().f_Update();
        return days;
    }
};

TEST_F(NewDayTimerTest, ADayBeginsOnceWhateverTheServerRepeats) {
    setServerTime(kMidnight - 10);
    timer.f_Start();
    timer.f_Start();
    // Two seconds past midnight nothing is announced yet; six seconds past, it has been.
    EXPECT_EQ(daysAfter(12), 0);
    EXPECT_EQ(daysAfter(4), 1);
    timer.f_Start();
    setServerTime(kMidnight - 1);  // it corrects the clock
    EXPECT_EQ(daysAfter(60), 1);
    EXPECT_EQ(daysAfter(kDay - 60), 1);
    EXPECT_EQ(daysAfter(10), 2);
}

TEST_F(NewDayTimerTest, NeitherSlowMotionNorSleepMovesIt) {
    setServerTime(kMidnight - 100);
    timer.f_Start();
    loop.setTimeScale(0.5);
    EXPECT_EQ(daysAfter(90), 0);
    EXPECT_EQ(daysAfter(17), 1);
    setServerTime(kMidnight + 3 * kDay + 60);  // the phone lay in a drawer
    // Three midnights have passed since the last message, but just one more comes.
    EXPECT_EQ(daysAfter(4), 2);
}

TEST_F(NewDayTimerTest, AClockThatWasAheadForAWhileSwallowsNoDay) {
    setServerTime(kMidnight - 3600);
    timer.f_Start();
    setServerTime(kMidnight + 2 * kDay);
    daysAfter(5);
    setServerTime(kMidnight - 1800);
    daysAfter(1);
    days = 0;
    // -1800 + 1 + 1700 leaves 99 seconds to midnight, and the next 110 cross it.
    EXPECT_EQ(daysAfter(1700), 0);
    EXPECT_EQ(daysAfter(110), 1);
}
}  // namespace
