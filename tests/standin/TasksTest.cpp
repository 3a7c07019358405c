/*
 * Plays days and deeds of a player against the rules of tasks, achievements and the seven-day
 * activity, and compares the answers to his requests. Deeds are put on record with did() or by
 * changing the hero, and commit() comes before the requests that build on them. Adding whole days
 * to realm->ahead moves the clock for both players of a test. One test goes through the task
 * tables instead and asks whether each condition is counted at all.
 */
#include "activities/SevenActivityTaskPool.h"
#include "activities/TaskAchvPool.h"
#include "activities/TaskDailyPool.h"
#include "equipment/EquipPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Events.h"
#include "standin/Progress.h"
#include "standin/RealmFixture.h"
#include "tables/EventTables.h"
#include "tables/TaskTables.h"

namespace {
constexpr auto kMainDungeon = EM_DailyTaskCondition::MainTollgate;
constexpr int kTask = 1001, kTimes = 10;
using TasksTest = RealmFixture;

TEST_F(TasksTest, ATaskIsRewardedOnceADayAndItsScoreOpensTheChests) {
    constexpr int kBoxes = 1;
    auto& player = makeRole("minh");
    player.did<kMainDungeon>(kTimes - 1);
    player.commit();
    EXPECT_EQ(ask(player, CS_TaskDailyAward, kTask), eOR_NotAllowBuyCond);
    player.did<kMainDungeon>();
    player.commit();
    // The deeds alone open no chest. The score comes with the award of the task, so the same
    // request succeeds once that has been taken.
    EXPECT_EQ(ask(player, CS_TaskBox, kBoxes, u8{1}), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_TaskDailyAward, kTask), OR_Succeed);
    EXPECT_EQ(ask(player, CS_TaskDailyAward, kTask), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_TaskBox, kBoxes, u8{1}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_TaskBox, kBoxes, u8{2}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_TaskBox, kBoxes, u8{1}), eOR_TimesLimit);
    // The score of one task is enough for chests 1 and 2 but not for 3. Number 6 is refused as a
    // parameter, whatever the score.
    EXPECT_EQ(ask(player, CS_TaskBox, kBoxes, u8{3}), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_TaskBox, kBoxes, u8{6}), eOR_ParamErr);

    realm->ahead += BaseTools::kDay;
    // Not eOR_TimesLimit: the new day has cleared the deeds and the score together with the marks
    // of what was taken.
    EXPECT_EQ(ask(player, CS_TaskDailyAward, kTask), eOR_NotAllowBuyCond) << "another day, another try";
    EXPECT_EQ(ask(player, CS_TaskBox, kBoxes, u8{1}), eOR_NotAllowBuyCond);
}

TEST_F(TasksTest, WhatADayHasEarnedArrivesWithTheNext) {
    auto &minh = makeRole("minh"), &lan = makeRole("lan");
    minh.did<kMainDungeon>(kTimes);
    minh.commit();
    const auto untaken = [](Player& player) {
        return std::ranges::count(player[kAwards], kUntaken, &AwardPoolDT::m_CenterAwardType);
    };
    EXPECT_EQ(untaken(minh), 0);
    for (int day = 0; day < 3; ++day) {
        realm->ahead += BaseTools::kDay;
        // Minh sends nothing himself; it is Lan's request that makes the realm notice the new day.
        // He still has a single award after three midnights, so days without him add none.
        EXPECT_EQ(ask(lan, PING), OR_Succeed) << "midnight comes for everybody";
        EXPECT_EQ(untaken(minh), 1) << "of the day on which he was here";
    }
}

TEST_F(TasksTest, AchievementsFollowOneAnother) {
    auto& player = makeRole("minh");
    EXPECT_EQ(ask(player, CS_TaskAchievementAward, u8{eAchv_Level}), eOR_NotAllowBuyCond);
    player.hero().m_iLv = 25;
    player.commit();
    // Level 25 is enough for two steps in a row, as each success leads on to the next one.
    EXPECT_EQ(ask(player, CS_TaskAchievementAward, u8{eAchv_Level}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_TaskAchievementAward, u8{eAchv_Level}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_TaskAchievementAward, u8{eAchv_Level}), eOR_NotAllowBuyCond) << "level 30";
}

TEST_F(TasksTest, PiecesRefinedByManyLevelsAtOnceCountForAsMany) {
    constexpr int kSword = 3020, kStone = 104;
    auto& player = makeRole("minh");
    player.hero().m_iLv = 50;
    player.give(EM_ResourceType::Equip, kSword, 1);
    player.give(EM_ResourceType::Good, kStone, 20);
    player.commit();
    const auto& sword = player[kEquips].end()[-1];
    EXPECT_EQ(ask(player, CS_EquipRefine, sword.iId, EquipPool::Stones{{kStone}, {20}}), OR_Succeed);
    EXPECT_GT(sword.m_lvRefine, 1);
    // Levels count here, not requests: if the twenty stones lift the sword to level 3, this one
    // request has to count as 3.
    EXPECT_EQ(player.timesDone(EM_DailyTaskCondition::EquipRefine), sword.m_lvRefine);
}

TEST_F(TasksTest, WhatAnyTaskAsksForIsCounted) {
    const auto isCounted = [](EM_DailyTaskCondition deed) {
        return deed == EM_DailyTaskCondition::MainCardLvUp || Player::counted().contains(deed);
    };
    for (const auto& task : tables::m_TaskDailySC.f_GetAll())
        EXPECT_TRUE(isCounted(task.iCondition)) << task.iId << ' ' << task.szDesc;
    for (const auto& task : tables::m_BattlePassTaskSC.f_GetAll())
        EXPECT_TRUE(isCounted(task.iCondition)) << task.iId << ' ' << task.szDesc;
    for (const auto& task : tables::m_TaskAchievementSC.f_GetAll())
        EXPECT_TRUE(Progress::isCounted(static_cast<EM_AchvType>(task.iCondition)))
            << task.iId << ' ' << task.szDesc;
    for (const auto& task : tables::m_SevenActivityTaskSC.f_GetAll())
        EXPECT_TRUE(Progress::isCounted(task)) << task.iId << ' ' << task.szDesc;
}

TEST_F(TasksTest, NobodyIsRewardedForWhatOnlyHisClientSays) {
    constexpr int kToday = 3;
    auto& player = makeRole("minh");
    realm->ahead += (kToday - 1) * BaseTools::kDay;
    for (std::uint8_t type = eAchv_Level; type <= eAchv_2TreasureFormationCards; ++type)
        EXPECT_EQ(ask(player, CS_TaskAchievementAward, u8{type}), eOR_NotAllowBuyCond) << int{type};
    // Only logins of days that have begun may succeed. Two days were added above, so a login with
    // iDayNum 3 passes and one with 4 is refused.
    for (const auto& task : tables::m_SevenActivityTaskSC.f_GetAll())
        EXPECT_EQ(ask(player, CS_SevenDayAchieve, task.iId) == OR_Succeed,
                  task.itype == eSevenDay_Login && task.iDayNum <= kToday)
            << task.szDesc;
}
}  // namespace
