/*
 * Checks how daily tasks, their chests and the achievements follow from the tables, the player's
 * level and what the server tells. The fixture loads small tables before it builds the pools, and
 * the tests change the level or send messages and compare the result as short text. Daily progress
 * is dropped overnight; an achievement moves on to its next goal after each reward. The last test
 * compares a logged-in player's counts with those worked out from his own data.
 */
#include "activities/TaskAchvPool.h"
#include "activities/TaskDailyPool.h"
#include "core/OfferFixture.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "heroes/TeamPool.h"
#include "standin/PlayedFixture.h"
#include "standin/Progress.h"
#include "tables/TaskTables.h"

namespace {
struct TaskPoolsTest : OfferFixture {
    static constexpr int kArena = 4, kPatrol = 18;

    TaskPoolsTest() {
        // id, type, levels, icon, text, what to do, how often
        use(tables::m_TaskDailySC,
            "1@,1@,1@,20@,0@,@,4@,10|2@,1@,1@,100@,0@,@,18@,3|3@,2@,1@,100@,0@,@,4@,1|"
            "4@,1@,30@,100@,0@,@,4@,1");
        use(tables::m_TaskBoxSC, "7@,1@,20@,501@,20@,502@,40@,0@,60|8@,20@,40@,601@,20");
        use(tables::m_TaskAchievementSC, "101@,1@,0@,@,1@,10@,0|102@,15@,0@,@,1@,20@,0|201@,1@,0@,@,9@,5@,0");
        DataPool::f_InitPool();
        setLevel(12);
    }
    // Such as "2+ 1-": what he can take first.
    template <class List, class State>
    static std::string show(const List& list, State stateOf) {
        std::string text;
        // Each entry ends with a space, so the expected texts do too. An achievement shows its
        // type here, such as 9, not the id of its table row.
        for (const auto* each : list) text += fmt::format("{}{} ", each->iId, letter(stateOf(*each)));
        return text;
    }
    static std::string tasks() {
        const auto& pool = *DataPool::m_TaskDailyPool;
        return show(pool.f_GetOpenByState(), [&](const auto& task) { return pool.f_GetState(task); });
    }
    static std::string achievements() {
        return show(DataPool::m_TaskAchvPool->CurTaskPoolList(), std::mem_fn(&TaskAchvPoolDT::f_GetState));
    }
    struct Task {
        u8 type;
        i32 value;
    };
};

TEST_F(TaskPoolsTest, DailyTasksAreDoneRewardedAndForgottenOvernight) {
    EXPECT_EQ(tasks(), "1- 2- ");
    // 10 of 10 fights finish task 1, and 2 of 3 patrols leave task 2 open. Row 3 would be met as
    // well but adds nothing to the dot.
    game.say(SC_TaskDaily, kChanged, 2, Task{{kArena}, {10}}, Task{{kPatrol}, {2}});
    EXPECT_EQ(tasks(), "1+ 2- ");
    EXPECT_EQ(reddot(EM_ReddotMsgType::TaskPage_Daily), 1);
    game.say(SC_TaskDailyAwarded, kChanged, 1, 1);
    game.say(SC_TaskDaily, kChanged, 2, Task{{kArena}, {11}}, Task{{kPatrol}, {3}});
    EXPECT_EQ(tasks(), "2+ 1. ");
    // Task 1 is for levels 1 to 20, so it leaves the list at 21 and is back at 20.
    setLevel(21);
    EXPECT_EQ(tasks(), "2+ ");

    startNextDay();
    setLevel(20);
    EXPECT_EQ(tasks(), "1- 2- ");
    EXPECT_EQ(reddot(EM_ReddotMsgType::TaskPage_Daily), 0);
}

TEST_F(TaskPoolsTest, TheScoreOpensChests) {
    using enum EM_AwardGetState;
    const auto& pool = *DataPool::m_TaskDailyPool;
    // The flag is read by its decimal digits: 10000 marks the first chest as taken, 11000 the
    // first two. A score too low goes before the flag, so at 19 both stay locked.
    const struct {
        int score, flag;
        EM_AwardGetState first, second;
    } cases[] = {{19, 11000, Lock, Lock},
                 {20, 0, CanGet, Lock},
                 {40, 10000, AlreadyGet, CanGet},
                 {99, 1, CanGet, CanGet}};
    for (const auto& [score, flag, first, second] : cases) {
        game.say(SC_TaskBox, score, flag);
        EXPECT_EQ(pool.f_GetBoxInfo(0).mBoxState, first) << score;
        EXPECT_EQ(pool.f_GetBoxInfo(1).mBoxState, second) << score;
        EXPECT_EQ(reddot(EM_ReddotMsgType::TaskPage_Daily), (first == CanGet) + (second == CanGet));
    }
    // The third chest has 0 for its award, so it is invalid though 99 is more than the 60 it asks
    // for. Index 5 lies beyond the row.
    EXPECT_EQ(pool.f_GetBoxInfo(2).mBoxState, Invalid) << "there is nothing in it";
    EXPECT_EQ(pool.f_GetBoxInfo(5).mBoxState, Invalid);
    for (const int level : {20, 40}) {  // and who has outgrown the last ones keeps them
        setLevel(level);
        // Chest 0 is sent as 1. At level 20 the rows meet, and the request names row 8, not 7.
        DataPool::m_TaskDailyPool->f_TaskBoxAwarded(0, {});
        game.expect(CS_TaskBox, 8, std::uint8_t{1});
    }
}

TEST_F(TaskPoolsTest, AnAchievementGoesOnUntilItsLastGoal) {
    EXPECT_EQ(achievements(), "1+ 9- ") << "he has reached level 12";
    // `last` is the row rewarded last. After 101 the goal is 102, which opens at level 15; after
    // 102 there is none, and the achievement leaves the list.
    const auto told = [&](int type, int value, int last) {
        game.say(SC_TaskAchievement, kChanged, 1,
                 TaskAchvPoolDT{{static_cast<std::uint8_t>(type)}, {value}, {last}});
    };
    told(eAchv_Level, 99, 101);
    EXPECT_EQ(achievements(), "9- ") << "the next goal opens at level 15";
    setLevel(20);
    EXPECT_EQ(achievements(), "1+ 9- ");
    EXPECT_EQ(reddot(EM_ReddotMsgType::TaskPage_Achievement), 1);
    told(eAchv_Level, 0, 102);
    gameMessages().f_ForceBroadcast(MessageDef::TaskAchvUpdateProgress, TaskProgress{eAchv_Patrol, 5});
    EXPECT_EQ(achievements(), "9- ") << "only the server counts patrols";
    told(eAchv_Patrol, 5, 0);
    EXPECT_EQ(achievements(), "9+ ");
}

// The heroes are told before what they wear.
TEST_F(PlayedFixture, WhatTheLineupHasAchievedIsCountedAfterEachLogin) {
    app.advance(1.1);
    const auto counted = [](EM_AchvType type) {
        return int{DataPool::m_TaskAchvPool->f_Get(type).mProgress};
    };
    for (const auto type : TeamCount::kAchievements)
        EXPECT_EQ(counted(type), Progress::of(*player, type)) << int{type};
    // Two counts of zero would also agree, so one of them has to be above it.
    EXPECT_GT(counted(eAchv_4EquipFormationCards), 0);
}
}  // namespace
