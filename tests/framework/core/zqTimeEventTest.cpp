/*
 * Checks when timers fire, repeat, pause and end, by moving the main loop's clock in steps of 0.1
 * seconds. The timers live in one instance shared by the tests, and their callbacks are bound to
 * the fixture or to a page as Target, so they fall silent when it is destroyed. Most tests
 * register the counting callback and then compare how often it ran within a number of ticks.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "framework/core/zqTimeEvent.h"

namespace {
struct Timers : testing::Test, Target {
    zqTimeEvent& timers = zqTimeEvent::GetInstance();
    int fired = 0;

    zqCallback count{this, [this](const Value&) { ++fired; }};
    // Taking the count also resets it, so each call reports only its own span.
    int firedAfter(int ticks) {
        MainLoop::instance().advance(0.1 * ticks);
        return std::exchange(fired, 0);
    }
};

TEST_F(Timers, FireOnTheirTick) {
    // The tick is not simply the delay divided by 0.1: 0.1 waits for tick 2, 1 fires on tick 10
    // and 3 on tick 31. The table pins this down, so another way of adding up time would show
    // here.
    const struct {
        float delay;
        int tick;
    } cases[] = {{0, 1}, {0.05F, 1}, {0.1F, 2}, {0.2F, 3}, {0.5F, 6}, {1, 10}, {3, 31}, {10, 100}, {60, 601}};
    for (const auto [delay, tick] : cases) {
        timers.f_RegEvent(delay, false, nullptr, count);
        // Silent up to the tick before, one call on the tick itself, and nothing for as long
        // again, since the timer doesn't repeat.
        EXPECT_EQ(firedAfter(tick - 1), 0) << delay;
        EXPECT_EQ(firedAfter(1), 1) << delay;
        EXPECT_EQ(firedAfter(tick), 0) << delay;
    }
}

TEST_F(Timers, RepeatUntilTheyAreEnded) {
    // A delay shorter than a tick doesn't make up for lost time: 10 ticks give 10 calls, not 100.
    const int id = timers.f_RegEvent(0.01F, true, nullptr, count);
    EXPECT_EQ(firedAfter(10), 10);
    timers.f_UnRegEvent(id);
    EXPECT_EQ(firedAfter(10), 0);

    auto page = std::make_unique<Target>();
    timers.f_RegEvent(0, true, 5, {page.get(), [this](const Value& data) { fired += data.valueOr(0); }});
    EXPECT_EQ(firedAfter(1), 5);
    page.reset();
    EXPECT_EQ(firedAfter(1), 0);

    // The id is known only once f_RegEvent has returned, so the callback reads it by reference
    // when it first fires. Ending itself there also keeps it from using this local variable after
    // the test.
    int own = 0;
    own =
        timers.f_RegEvent(0, true, nullptr, {this, [&](const Value&) { ++fired, timers.f_UnRegEvent(own); }});
    EXPECT_EQ(firedAfter(5), 1);
}

TEST_F(Timers, EndByTeam) {
    timers.f_RegEventForTeam(3, 0, false, nullptr, count);
    timers.f_RegEventForTeam(3, 5, true, nullptr, count);
    timers.f_RegEventForTeam(4, 0, false, nullptr, count);
    EXPECT_EQ(timers.f_UnRegEventForTeam(3), 2);
    EXPECT_EQ(timers.f_UnRegEventForTeam(3), 0);
    // The 100 ticks last 10 seconds, long enough for the repeating timer of team 3 to show up if
    // it had survived. Only team 4 is heard.
    EXPECT_EQ(firedAfter(100), 1);
}

TEST_F(Timers, RefuseWhatCannotFire) {
    EXPECT_EQ(timers.f_RegEvent(-1, false, nullptr, count), -99);
    // NAN is neither below nor above any number, so a plain check for negative delays would let it
    // pass.
    EXPECT_EQ(timers.f_RegEvent(NAN, false, nullptr, count), -99);
    EXPECT_EQ(timers.f_RegEvent(1, false, nullptr, nullptr), -99);
}

TEST_F(Timers, StandStillWhilePausedIfTheyMay) {
    // The last argument lets this timer be paused; the next one goes without it and adds 100 a
    // tick, so both can be read from one sum.
    timers.f_RegEvent(0, true, nullptr, count, true);
    timers.f_RegEvent(0, true, nullptr, {this, [this](const Value&) { fired += 100; }});
    timers.f_Pause();
    EXPECT_EQ(firedAfter(2), 200);
    timers.f_Resume();
    // Two ticks give 2 + 200: the ticks missed during the pause are not caught up.
    EXPECT_EQ(firedAfter(2), 202);
}

TEST_F(Timers, AFaultEndsOneCallAloneAndNoTimerFiresTwice) {
    timers.f_RegEvent(0, false, nullptr, count);
    timers.f_RegEvent(0, false, nullptr,
                      {this, [this](const Value&) { ++fired, throw std::runtime_error("no hero"); }});
    timers.f_RegEvent(0, false, nullptr, count);
    // The middle callback counts before it throws, so 3 means that the timer after it ran as well.
    EXPECT_EQ(firedAfter(1), 3);
    EXPECT_EQ(firedAfter(3), 0);
}

TEST_F(Timers, ClearDropsThemAtTheNextTick) {
    timers.f_RegEvent(0, true, nullptr, count);
    timers.f_Clear();
    // Registered after f_Clear but before the tick that carries it out, so this timer is dropped
    // too.
    timers.f_RegEvent(0, true, nullptr, count);
    EXPECT_EQ(firedAfter(3), 0);
    timers.f_RegEvent(0, true, nullptr, count);
    EXPECT_EQ(firedAfter(3), 3);
}
}  // namespace
