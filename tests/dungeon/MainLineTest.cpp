#include "boot/ModesFixture.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "tables/DungeonTables.h"

namespace {
struct MainLineTest : ModesFixture {
    // With the answer lost, after which the client logs in again.
    void lose(int command, std::string_view button) {
        servers->set(fmt::format("lose={}", command));
        const int logins = GameSocket::GetInstance().f_GetLogins();
        touch(button);
        ASSERT_TRUE(until([&] { return GameSocket::GetInstance().f_GetLogins() > logins; }));
        servers->set("lose=0");
        app.advance(1);
    }
};

TEST_F(MainLineTest, WhatWasDoneWithoutAnAnswerShowsAfterwards) {
    play();
    f_OpenPage(DungeonChapterParam{eFight_DungeonMain, 1, 101});
    ASSERT_TRUE(opens("DungeonTollgatePageNew"));
    touch("DungeonTollgatePageNew/Tollgates/0/Place");
    ASSERT_TRUE(opens("DungeonChallengePage"));

    const auto& pool = *DataPool::m_DungeonPool;
    const auto& first = *tables().m_DungeonTollgateSC.f_GetSC(101);
    const int energy = money(eUserAttr_Energy);
    lose(CS_DungeonSweep, "DungeonChallengePage/BtnSweep");
    EXPECT_EQ(money(eUserAttr_Energy), energy - 5 * first.iEnergyCost);
    EXPECT_TRUE(until([&] { return pool.f_GetTimesLeft(first) == first.iCountLimit - 5; }));
    EXPECT_FALSE(isOpen("DungeonSweepPage"));

    touch("DungeonChallengePage/BtnSweep");
    ASSERT_TRUE(opens("DungeonSweepPage"));
    ASSERT_TRUE(until([&] { return pool.f_GetTimesLeft(first) == 0; }));
    touch("DungeonSweepPage/BtnClose");
    ASSERT_TRUE(until([] { return widget("DungeonChallengePage/BtnMore")->shown(); }));
    touch("DungeonChallengePage/BtnMore");
    const int sycee = money(eUserAttr_Sycee);
    lose(CS_DungeonReset, "PopupMenuPage/Btn1");
    EXPECT_EQ(money(eUserAttr_Sycee), sycee - 50);
    EXPECT_TRUE(until([] { return !widget("DungeonChallengePage/BtnMore")->shown(); })) << "it is paid";
    EXPECT_EQ(pool.f_GetTimesLeft(first), first.iCountLimit);
}

TEST_F(MainLineTest, AFightIsSeenOnceWhateverBecameOfTheLast) {
    constexpr auto kFight = "DungeonChallengePage/BtnFight";
    play();
    f_OpenPage(DungeonChapterParam{eFight_DungeonMain, 1, 101});
    ASSERT_TRUE(opens("DungeonTollgatePageNew"));
    touch("DungeonTollgatePageNew/Tollgates/0/Place");
    ASSERT_TRUE(opens("DungeonChallengePage"));
    lose(CS_DungeonChallenge, kFight);
    ASSERT_FALSE(isOpen("BattleMainPage"));
    for (int touches = 0; touches < 3; ++touches) touch(kFight);
    fight("BattleFinishPage", "DungeonTollgatePageNew");
    const auto& first = *tables().m_DungeonTollgateSC.f_GetSC(101);
    EXPECT_EQ(DataPool::m_DungeonPool->f_GetTimesLeft(first), first.iCountLimit - 2);
}

TEST_F(MainLineTest, ADailyVictoryWithoutAnAnswerCounts) {
    play();
    f_OpenPage(DungeonChapterParam{eFight_DailyPve});
    const auto open = DataPool::m_DailyPveInfoPool->f_GetOpen();  // some are, on each day
    f_OpenPage(SelectDifficultyParam{open.front()->row});
    ASSERT_TRUE(opens("SelectDifficultyPage"));
    lose(CS_DailyPveFight, "SelectDifficultyPage/Gates/0/BtnFight");
    EXPECT_TRUE(until([] { return widget("SelectDifficultyPage/Gates/0/BtnFight")->isOn("grey"); }));
}
}  // namespace
