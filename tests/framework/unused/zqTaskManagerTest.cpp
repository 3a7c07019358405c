/*
 * Runs coroutines as numbered tasks and checks starting, pausing, stopping and how ids are given
 * out. The manager is shared by the tests, and its tasks move on when the main loop is advanced by
 * whole frames.
 */
#include <gtest/gtest.h>

#include "framework/unused/zqTaskManager.h"

namespace {
// Adds one step per frame and ends when the count reaches the limit.
Routine count(int& steps, int until) {
    while (++steps < until) co_yield nextFrame();
}
Routine fail() {
    throw std::runtime_error("no bundle");
    // Never reached, but it makes this a coroutine, so the exception belongs to the task and not
    // to the call that creates it.
    co_return;
}
void frames(int number) { MainLoop::instance().advance(MainLoop::kStep * number); }

struct Tasks : testing::Test {
    zqTaskManager& tasks = zqTaskManager::GetInstance();
    int steps = 0;
    // The tasks hold references to counters in the test, so they must be stopped before those are
    // gone.
    ~Tasks() override { tasks.f_StopAll(); }
};

TEST_F(Tasks, RunPauseAndEnd) {
    const int id = tasks.f_Add(count(steps, 100), false);
    frames(5);
    EXPECT_EQ(steps, 0);
    EXPECT_TRUE(tasks.f_Start(id));
    frames(5);
    EXPECT_EQ(steps, 5);
    EXPECT_TRUE(tasks.f_Pause(id));
    frames(5);
    EXPECT_EQ(steps, 5);
    tasks.f_ResumeAll();
    // 95 steps remain after the first 5, so 200 frames are more than enough and the task has left
    // the list.
    frames(200);
    EXPECT_EQ(steps, 100);
    EXPECT_EQ(tasks.m_iTaskNum(), 0);
    EXPECT_FALSE(tasks.f_Start(id));
}

TEST_F(Tasks, StopAlone) {
    const int stopped = tasks.f_Add(count(steps, 100));
    int others = 0;
    tasks.f_Add(fail());
    tasks.f_Add(count(others, 100));
    frames(3);
    EXPECT_TRUE(tasks.f_Stop(stopped));
    const int before = steps;
    frames(3);
    EXPECT_EQ(steps, before);
    EXPECT_GT(others, before);
    // The stopped task and the one that threw are both gone; the failure didn't disturb the third.
    EXPECT_EQ(tasks.m_iTaskNum(), 1);
}

TEST_F(Tasks, IdsGoRoundPastThoseInUse) {
    const int live = tasks.f_Add(count(steps, 100), false);
    int last = live;
    for (int added = 0; added < 20000; ++added) {
        const int id = tasks.f_Add(Routine(), false);
        ASSERT_NE(id, live);
        // Ids run from 1 to 20000 and start over, skipping the live one: if that is 7, 6 is
        // followed by 8. So many rounds pass it once.
        ASSERT_EQ(id, last == 20000 ? 1 : last + 1 == live ? live + 1 : last + 1);
        ASSERT_TRUE(tasks.f_Stop(id));
        last = id;
        if (added % 100 == 0) frames(1);
    }
}
}  // namespace
