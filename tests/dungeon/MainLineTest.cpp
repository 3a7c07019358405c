/*
 * Plays the dungeon pages against the test servers and checks that the client catches up with what
 * was done there, even when an answer is lost. A test opens a page by its parameter and touches
 * widgets by their paths; lose() wraps one such touch, drops the answer and waits for the login
 * that follows. The outcome is then read from the pools, the player's money and the pages in view,
 * mostly through until(), because it comes in some time after the login.
 */
#include "boot/ModesFixture.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "framework/util/BaseTools.h"
#include "tables/DungeonTables.h"

namespace {
struct MainLineTest : ModesFixture {
    // With the answer lost, after which the client logs in again.
    void lose(int command, std::string_view button) {
        // Has to be set before the touch, since the request goes out with it.
        servers->set(fmt::format("lose={}", command));
        // Counted before the touch, so that the login to wait for is one beyond those already
        // made.
        const int logins = GameSocket::GetInstance().f_GetLogins();
        touch(button);
        ASSERT_TRUE(until([&] { return GameSocket::GetInstance().f_GetLogins() > logins; }));
        // Answers get through again from here on, so a test may touch the same button a second
        // time.
        servers->set("lose=0");
        app.advance(1);
    }
};

TEST_F(MainLineTest, WhatWasDoneWithoutAnAnswerShowsAfterwards) {
    play();
    // 101 is also the id of the row read below; its tollgate stands first on the page, hence
    // Tollgates/0.
    f_OpenPage(DungeonChapterParam{eFight_DungeonMain, 1, 101});
    ASSERT_TRUE(opens("DungeonTollgatePageNew"));
    touch("DungeonTollgatePageNew/Tollgates/0/Place");
    ASSERT_TRUE(opens("DungeonChallengePage"));

    // Both references are used after the logins inside lose(), so the pool and the table row must
    // stay the same objects across a login.
    const auto& pool = *DataPool::m_DungeonPool;
    const auto& first = *tables::m_DungeonTollgateSC.f_GetSC(101);
    const int energy = money(eUserAttr_Energy);
    lose(CS_DungeonSweep, "DungeonChallengePage/BtnSweep");
    // A sweep is five fights. At a cost of 6 each, for example, 30 energy would be gone although
    // no answer said so.
    EXPECT_EQ(money(eUserAttr_Energy), energy - 5 * first.iEnergyCost);
    EXPECT_TRUE(until([&] { return pool.f_GetTimesLeft(first) == first.iCountLimit - 5; }));
    EXPECT_FALSE(isOpen("DungeonSweepPage"));

    touch("DungeonChallengePage/BtnSweep");
    ASSERT_TRUE(opens("DungeonSweepPage"));
    // The second sweep takes what the first has left, and with nothing left BtnMore is shown.
    ASSERT_TRUE(until([&] { return pool.f_GetTimesLeft(first) == 0; }));
    touch("DungeonSweepPage/BtnClose");
    ASSERT_TRUE(until([] { return widget("DungeonChallengePage/BtnMore")->shown(); }));
    touch("DungeonChallengePage/BtnMore");
    const int sycee = money(eUserAttr_Sycee);
    lose(CS_DungeonReset, "PopupMenuPage/Btn1");
    EXPECT_EQ(money(eUserAttr_Sycee), sycee - 50);
    // The reset was paid for without an answer. A button still on view here would let him pay
    // another 50 for times he already has.
    EXPECT_TRUE(until([] { return !widget("DungeonChallengePage/BtnMore")->shown(); })) << "it is paid";
    EXPECT_EQ(pool.f_GetTimesLeft(first), first.iCountLimit);
    touch("DungeonChallengePage/BtnClose");
    EXPECT_TRUE(until([] { return isOpen("GainAwardShowPage"); })) << "what the first sweep has brought";
}

TEST_F(MainLineTest, NobodyPaysForWhatANewDayBrings) {
    play();
    f_OpenPage(DungeonChapterParam{eFight_DungeonMain, 1, 101});
    ASSERT_TRUE(opens("DungeonTollgatePageNew"));
    touch("DungeonTollgatePageNew/Tollgates/0/Place");
    // Two sweeps use up the times of the day, as in the test above; without that BtnMore would not
    // be shown.
    for (int sweeps = 0; sweeps < 2; ++sweeps) {
        touch("DungeonChallengePage/BtnSweep");
        ASSERT_TRUE(opens("DungeonSweepPage"));
        touch("DungeonSweepPage/BtnClose");
    }
    touch("DungeonChallengePage/BtnMore");
    ASSERT_TRUE(isOpen("PopupMenuPage"));
    // Moves the servers on by a day while the popup still offers times for money. The new day
    // brings them for nothing, so the offer has to close by itself.
    servers->set(fmt::format("later={}", BaseTools::kDay));
    EXPECT_TRUE(until([] { return !isOpen("PopupMenuPage"); }));
    // Just the offer goes: the page below it stays open and hides its button.
    EXPECT_TRUE(isOpen("DungeonChallengePage") && !widget("DungeonChallengePage/BtnMore")->shown());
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
    // Three quick touches must start a single fight. The count at the end is down by 2: one for
    // the fight whose answer was lost, one for this.
    for (int touches = 0; touches < 3; ++touches) touch(kFight);
    fight("BattleFinishPage", "DungeonTollgatePageNew");
    const auto& first = *tables::m_DungeonTollgateSC.f_GetSC(101);
    EXPECT_EQ(DataPool::m_DungeonPool->f_GetTimesLeft(first), first.iCountLimit - 2);
}

TEST_F(MainLineTest, AFirstVictoryIsToldHoweverTheFightWasLeft) {
    constexpr int kFirst = 405, kSecond = 406;  // where the sample player has come to
    const auto enter = [&](int tollgate) {
        f_OpenPage(DungeonChallengeParam{tables::m_DungeonTollgateSC.f_GetSC(tollgate)});
        ASSERT_TRUE(opens("DungeonChallengePage"));
    };
    // Once he has read all else.
    const auto comes = [&](const auto& told) {
        // told() is asked before anything is closed, or the awaited page might be shut as one of
        // those in the way. After that the pages that dim what is behind them are closed, round by
        // round, to let the next one come.
        return until([&] {
            if (told()) return true;
            for (const auto* page : zqUIManage::GetInstance().f_GetInView())
                if (page->object().number("dim") > 0) f_ClosePage(page->m_strMonoName());
            return false;
        });
    };
    play(70);
    enter(kFirst);
    // The fight is won on the server, but no battle is seen here; the page for the first win has
    // to come after the new login all the same.
    lose(CS_DungeonChallenge, "DungeonChallengePage/BtnFight");
    EXPECT_TRUE(comes([] { return isOpen("DungeonFirstWinPage"); })) << "the answer was lost";
    f_ClosePage("DungeonFirstWinPage");

    enter(kSecond);
    touch("DungeonChallengePage/BtnFight");
    ASSERT_TRUE(until([] { return isOpen("BattleMainPage"); }));
    // The game ends while the battle is on screen, so its finish page is not reached. After the
    // restart the victory is told as a tip.
    end();
    start();
    touch("LoginPage/BtnLogin");
    // Fetched after the restart, so the name doesn't depend on a row from before it.
    const auto name = tables::m_DungeonTollgateSC.f_GetSC(kSecond)->szTollgateName;
    EXPECT_TRUE(comes([&] {
        // There may be no tip page yet, so the widget is checked before its children are searched.
        // Other tips may stand beside the one looked for.
        const auto tips = widget("LabelTipPage/ItemParent");
        return tips && std::ranges::any_of(tips->children(), [&](const auto& tip) {
                   return tip->text() == fmt::format("Đã thắng ải {}", name);
               });
    })) << "he has closed the game";
}

TEST_F(MainLineTest, ADailyVictoryWithoutAnAnswerCounts) {
    play();
    f_OpenPage(DungeonChapterParam{eFight_DailyPve});
    const auto open = DataPool::m_DailyPveInfoPool->f_GetOpen();  // some are, on each day
    f_OpenPage(SelectDifficultyParam{open.front()->row});
    ASSERT_TRUE(opens("SelectDifficultyPage"));
    lose(CS_DailyPveFight, "SelectDifficultyPage/Gates/0/BtnFight");
    // The grey state shows that the client knows of the victory, though the answer to the fight
    // was lost.
    EXPECT_TRUE(until([] { return widget("SelectDifficultyPage/Gates/0/BtnFight")->isOn("grey"); }));
}
}  // namespace
