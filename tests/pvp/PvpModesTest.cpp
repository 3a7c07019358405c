/*
 * These tests play three kinds of battle against other players through the pages, as a player
 * would. Each enters by a button at level 70, waits with until for what the servers send, fights,
 * and checks that the game returns to the page it came from. Two of them first move the servers'
 * clock by "later", a number of seconds, because these battles depend on the hour or the day.
 */
#include "boot/ModesFixture.h"
#include "engine/WallClock.h"
#include "framework/util/BaseTools.h"
#include "pvp/ChaosBattlePool.h"
#include "pvp/CrossServerBattlePool.h"
#include "pvp/GrabTreasurePool.h"

namespace {
using PvpModesTest = ModesFixture;

TEST_F(PvpModesTest, ARaidLeadsToACardAndBackToTheTreasure) {
    play(70);
    enter("Btn_GrabTreasure");
    ASSERT_TRUE(opens("GrabTreasurePage"));
    touch("GrabTreasurePage/ItemParent/4/Slot");
    const auto treasure = widget("GrabTreasurePage/LabelTreasureName")->text();
    touch("GrabTreasurePage/Piece0");
    // A reference to the pool's member, so that each round reads the result of the latest raid.
    const auto& raid = DataPool::m_GrabTreasurePool->m_GrabRet;
    // A raid may be won without a piece, so it is repeated until one comes. Nothing here touches
    // the piece again: after a vain raid the game itself must reopen the choice of opponents.
    for (bool isWon = false; !isWon;) {
        ASSERT_TRUE(until([] { return widget("SelectOpponentPage/ItemParent/0"); }));
        ASSERT_TRUE(opens("SelectOpponentPage"));
        const int vigor = money(eUserAttr_Vigor);
        touch("SelectOpponentPage/ItemParent/0/BtnGrab");
        ASSERT_TRUE(until([] { return isOpen("BattleMainPage"); }));
        touch("BattleMainPage/BtnSkip");
        ASSERT_TRUE(until([] { return isOpen("GrabTreasureFinishPage"); }));
        // A raid costs 2 Vigor, with or without a piece.
        EXPECT_EQ(money(eUserAttr_Vigor), vigor - 2);
        isWon = raid->treaFragID > 0;
        app.advance(1.5);  // until he has seen all stars
        touch("GrabTreasureFinishPage/MaskClose");
        // A card is offered only for a raid with at least one star.
        if (raid->star > 0) touch("ChooseAwardPage/Choose2");
        ASSERT_TRUE(opens("GrabTreasurePage"));
        EXPECT_EQ(widget("GrabTreasurePage/LabelTreasureName")->text(), treasure);
    }
    app.advance(1);
    EXPECT_FALSE(isOpen("SelectOpponentPage"));
    EXPECT_EQ(widget("GrabTreasurePage/Piece0")->text("count"), "1");
    touch("GrabTreasurePage/BtnReturn");
    EXPECT_TRUE(isOpen("ChallengeMenuPage"));
}

TEST_F(PvpModesTest, BattlesBetweenServersLeadBackToTheirPages) {
    const int second = BaseTools::f_GetSecondOfDayByTime(WallClock::time());
    // The seconds until the next noon. At 9:00 that is 129600 - 32400 = 97200, less a whole day
    // 10800, or three hours. The extra day keeps the difference above zero in the afternoon: at
    // 15:00 it gives 75600, or 21 hours.
    servers->set(fmt::format("later={}", (BaseTools::kDay * 3 / 2 - second) % BaseTools::kDay));  // noon
    play(70);
    const struct {
        std::string_view door, page, finish;
        CrossBattlePool& pool;
    } battles[]{
        {"Btn_CrossServerBattle", "CrossServerBattlePage", "CrossServerBattleFinishPage",
         *DataPool::m_CrossServerBattlePool},
        {"Btn_ChaosBattle", "ChaosBattlePage", "ChaosBattleFinishPage", *DataPool::m_ChaosBattlePool}};
    for (const auto& [door, page, finish, pool] : battles) {
        enter(door);
        ASSERT_TRUE(opens(page)) << page;
        touch(fmt::format("{}/BtnMatch", page));
        fight(finish, page);
        EXPECT_EQ(pool.m_Info().iLeftTimes, 9);
        touch(fmt::format("{}/BtnRank", page));
        // Cuts "Page" off and puts "RankPage" in its place: "ChaosBattlePage" becomes
        // "ChaosBattleRankPage".
        const auto ranks = fmt::format("{}RankPage", page.substr(0, page.size() - 4));
        const auto first = ranks + "/RankItemParent/0/PlayerName";
        ASSERT_TRUE(until([&] { return widget(first); }));
        ASSERT_TRUE(opens(ranks));
        EXPECT_NE(widget(first)->text(), "");
        touch(ranks + "/BtnClose");
        touch(fmt::format("{}/BtnReturn", page));
    }
}

TEST_F(PvpModesTest, ACardBattleIsLinedUpAndFought) {
    constexpr int kTuesday = 2, kNoon = BaseTools::kDay / 2;
    const auto now = WallClock::time();
    // Leads to the Tuesday after the next midnight or later, 7 to 13 days ahead: from a Tuesday 7,
    // from a Wednesday 6 + 7 = 13. At least a week lies between, so the sum below stays positive
    // even when noon has passed.
    const int days = (kTuesday + 7 - BaseTools::f_GetDayOfWeekByTime(now)) % 7 + 7;
    servers->set(
        fmt::format("later={}", days * BaseTools::kDay + kNoon - BaseTools::f_GetSecondOfDayByTime(now)));
    play(70);
    enter("Btn_CardBattle");
    ASSERT_TRUE(opens("CardBattlePage"));
    ASSERT_TRUE(until([] { return widget("CardBattlePage/mTeamItemParent/0/Icon"); }));
    layOut();
    const auto from = widget("CardBattlePage/mTeamItemParent/0/Icon")->onScreen({60, 60});
    const auto to = widget("CardBattlePage/Spot0")->onScreen();
    app.press(from);
    // The card is dragged in four equal steps, the last of which ends exactly on the spot, since a
    // drag is made of moves and not of a press and a release alone.
    for (int step = 1; step <= 4; ++step)
        app.moveTo({from.x + (to.x - from.x) * step / 4, from.y + (to.y - from.y) * step / 4});
    app.release(to);
    // The button stays grey until the line-up can be confirmed.
    ASSERT_TRUE(until([] { return !widget("CardBattlePage/mBtnSureCloth")->isOn("grey"); }));
    touch("CardBattlePage/mBtnSureCloth");
    EXPECT_TRUE(reads("Xác nhận thành công"));

    // Six hours and one minute, or 21660 seconds. Counted from the noon set above, that is just
    // past 18:00, when the opponents can be challenged.
    constexpr int kPastSix = BaseTools::kDay / 4 + 60;
    servers->set(fmt::format("later={}", kPastSix));
    ASSERT_TRUE(until([] { return widget("CardBattlePage/mEnemyItemParent/0/mBtnChallenge"); }));
    ASSERT_TRUE(opens("CardBattlePage"));
    touch("CardBattlePage/mEnemyItemParent/0/mBtnChallenge");
    fight("CardBattleFinishPage", "CardBattlePage");
}
}  // namespace
