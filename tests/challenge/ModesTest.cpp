/*
 * Plays whole visits to the challenge modes, touching widgets and fighting, and compares the pages
 * with the pools behind them. A test calls play(), enters a mode by its button in the menu and
 * waits with until() or opens(), since pools and pages catch up some time after a touch. Through
 * servers->set() it loses answers, drops the connection, refuses a request or moves the clock
 * ahead. Such a setting stays until it is changed, so a test that needs normal answers again has
 * to take it back.
 */
#include "boot/ModesFixture.h"
#include "challenge/PatrolPool.h"
#include "challenge/RebelArmyPool.h"
#include "challenge/RunningManPool.h"
#include "challenge/TrialTowerPool.h"
#include "core/ui/UIHoldings.h"
#include "standin/PlayedFixture.h"
#include "tables/GeneralTables.h"

namespace {
struct ModesTest : ModesFixture {
    // Up to the choice of a bonus.
    void climbAChapter() {
        enter("Btn_RunningMan");
        ASSERT_TRUE(opens("RunningManPage"));
        // The entry at index 2 is the hardest grade and brings 3 stars, so the three tollgates
        // lead to 3, 6 and 9. After the ninth star the page with the bonuses opens by itself.
        for (int tollgate = 0; tollgate < 3; ++tollgate) {
            touch("RunningManPage/BtnChallenge");
            touch("RunningManChallengePage/Grades/2/BtnChallenge");
            fight("RunningManBattleFinishPage", "RunningManPage");
            ASSERT_EQ(DataPool::m_RunningManPool->m_Info().curStarNum, 3 * (tollgate + 1));
        }
        ASSERT_TRUE(isOpen("RunningManBuffAddPage"));
    }
};

TEST_F(ModesTest, TheClimbBringsStarsAndTheyBuyHelp) {
    play();
    const auto& pool = *DataPool::m_RunningManPool;
    const int prestige = money(eUserAttr_Prestige);
    climbAChapter();
    // A failed ASSERT in climbAChapter() leaves just that method, so each caller has to look for
    // it before going on.
    ASSERT_FALSE(HasFatalFailure());
    EXPECT_GT(money(eUserAttr_Prestige), prestige);
    // Nothing is chosen yet, so the touch must bring a hint and leave the page open for the choice
    // that follows.
    touch("RunningManBuffAddPage/BtnChallenge");
    EXPECT_TRUE(reads("Hãy chọn một trợ lực"));
    touch("RunningManBuffAddPage/Buffs/0/Plate");
    touch("RunningManBuffAddPage/BtnChallenge");
    EXPECT_TRUE(reads("Nhận thưởng chương thành công"));
    // The first bonus costs 3 of the 9 stars.
    EXPECT_EQ(pool.m_iLeftStarNum(), 6);
    EXPECT_EQ(widget("RunningManPage/Chapter")->text(), "Ải Hổ Lao");

    touch("RunningManPage/BtnSweep");
    touch("PopupMenuPage/Btn1");
    ASSERT_TRUE(opens("RunningManSweepPage"));
    ASSERT_TRUE(until([] { return widget("RunningManSweepPage/BtnSweepFinish")->shown(); }));
    touch("RunningManSweepPage/BtnSweepFinish");
    EXPECT_EQ(pool.m_iCurPassChapter(), 3);
    // The first sweep has used up the chapters with 9 stars, so a second one is turned down with a
    // tip.
    touch("RunningManPage/BtnSweep");
    EXPECT_TRUE(reads("Không còn chương đạt 9 sao để quét"));

    touch("RunningManPage/BtnRankList");
    ASSERT_TRUE(opens("RunningManRankPage"));
    EXPECT_NE(widget("RunningManRankPage/RankItemParent/0/Name")->text(), "");
    touch("RunningManRankPage/BtnClose");

    touch("RunningManPage/BtnEliteChallenge");
    ASSERT_TRUE(opens("RunningManElitePage"));
    touch("RunningManElitePage/BtnChallenge");
    touch("RunningManEliteChallengePage/BtnChallenge");
    fight("RunningManEliteFinishPage", "RunningManElitePage");
    EXPECT_EQ(pool.m_iEliteTimesLeft(), 2);
    touch("RunningManElitePage/BtnBack");
    EXPECT_TRUE(isOpen("ChallengeMenuPage"));
}

TEST_F(ModesTest, ABonusIsChosenOnceThoughTheConnectionIsLost) {
    play();
    climbAChapter();
    ASSERT_FALSE(HasFatalFailure());
    const auto& pool = *DataPool::m_RunningManPool;
    const auto isOffered = [] { return isOpen("RunningManBuffAddPage"); };
    // The offer closes with the connection. It has to come back after the new login, because the
    // server still waits for a choice.
    servers->set("drop=game");
    ASSERT_TRUE(until([&] { return !isOffered(); }));
    ASSERT_TRUE(until(isOffered)) << "he hasn't chosen yet";
    ASSERT_TRUE(opens("RunningManPage"));
    // The server does the work but its answer is lost. The pool must find out from the server's
    // state that the choice has counted and go on to the box. Asking for the buff again would show
    // up as a second request, and paying again as fewer than 6 stars.
    servers->set(fmt::format("lose={}", CS_RunningManBuff));
    touch("RunningManBuffAddPage/Buffs/0/Plate");
    touch("RunningManBuffAddPage/BtnChallenge");
    ASSERT_TRUE(until([&] { return pool.f_GetForId(1)->m_iBoxTimes == 1; })) << "the box comes after it";
    EXPECT_FALSE(isOffered());
    EXPECT_EQ(pool.m_iLeftStarNum(), 6);
    EXPECT_EQ(servers->asked(CS_RunningManBuff), 1);
}

TEST_F(ModesTest, AFightThatNobodySawCountsAndANewDayBeginsAnew) {
    play();
    const auto& pool = *DataPool::m_RunningManPool;
    enter("Btn_RunningMan");
    ASSERT_TRUE(opens("RunningManPage"));
    // The fight is won on the server, but its answer never arrives. First the pool and then the
    // label on the page must come to 3 stars without it.
    servers->set(fmt::format("lose={}", CS_RunningManChallenge));
    touch("RunningManPage/BtnChallenge");
    touch("RunningManChallengePage/Grades/2/BtnChallenge");
    ASSERT_TRUE(until([&] { return pool.m_Info().curStarNum == 3; }));
    ASSERT_TRUE(until([] { return widget("RunningManPage/CurStarLabel")->text() == "3"; }));
    servers->set("lose=0");
    app.advance(1);  // the page asks once more
    ASSERT_TRUE(opens("RunningManPage"));
    EXPECT_FALSE(isOpen("RunningManChallengePage"));

    ASSERT_TRUE(until([&] {  // the page may still ask, and keep him waiting
        touch("RunningManPage/BtnChallenge");
        return opens("RunningManChallengePage", 1);
    }));
    // The clock jumps a day ahead while the page of a fight is open. That fight belongs to the old
    // day, so the page must close, the stars fall from 3 to 0 and the elite fights return to 3.
    servers->set("later=86400");
    ASSERT_TRUE(until([] { return widget("RunningManPage/CurStarLabel")->text() == "0"; }, 120));
    EXPECT_TRUE(until([] { return !isOpen("RunningManChallengePage"); })) << "once the server has begun it";
    EXPECT_EQ(pool.m_iEliteTimesLeft(), 3);
}

TEST_F(ModesTest, ARebelIsAttackedSharedAndBeaten) {
    play();
    auto& pool = *DataPool::m_RebelArmyPool;
    enter("Btn_RebelArmy");
    ASSERT_TRUE(until([&] { return pool.m_UserFindRebelarmy(); }));
    const int feats = money(eUserAttr_BattleFeat), tokens = money(eUserAttr_CrusadeToken);
    int attacks = 0, health = RebelPoolDT::kFull;
    // The damage adds up over the fights until nothing is left. The limit of 6 ends the test
    // should the health not fall to 0.
    while (health > 0 && attacks < 6) {
        // The panel may still be open after the last fight, and then there is no need to touch the
        // rebel again.
        if (!widget("RebelArmy/ParticularsPanel")->active()) touch("RebelArmy/RebelArmyPos/0/Rebel");
        touch("RebelArmy/ParticularsPanel/Btn_Common");
        ++attacks;
        fight("RebelArmyFinish", "RebelArmy");
        ASSERT_FALSE(HasFatalFailure());
        // The new health may reach the pool after the page is back, so it is waited for. Read too
        // early, it would be the old value and the loop would count wrongly.
        ASSERT_TRUE(until([&] { return pool.m_UserFindRebelarmy()->hpPercent < health; }));
        health = pool.m_UserFindRebelarmy()->hpPercent;
        EXPECT_EQ(money(eUserAttr_CrusadeToken), tokens - attacks);
        // Friends are invited just after a defeat that may be shared. In the other cases no popup
        // comes, and waiting for one would fail.
        if (pool.mRebelArmyFinish->isWin || !pool.mRebelArmyFinish->isCanShare) continue;
        ASSERT_TRUE(opens("PopupMenuPage"));
        touch("PopupMenuPage/Btn1");
        EXPECT_TRUE(reads("Đã gọi bạn hữu cùng thảo phạt"));
    }
    EXPECT_GT(attacks, 1);
    EXPECT_EQ(pool.m_UserFindRebelarmy()->hpPercent, 0);
    EXPECT_GT(money(eUserAttr_BattleFeat), feats);

    touch("RebelArmy/Btn_Exploit");
    ASSERT_TRUE(until([] { return widget("RebelArmy/RebelAward/OneKeyGet")->shown(); }));
    touch("RebelArmy/RebelAward/OneKeyGet");
    ASSERT_TRUE(opens("GainAwardShowPage"));
    f_ClosePage("GainAwardShowPage");
    // All awards went with the first touch, so this one must find none and say so.
    touch("RebelArmy/RebelAward/OneKeyGet");
    EXPECT_TRUE(reads("Không có phần thưởng để nhận"));
    touch("RebelArmy/RebelAward/CloseRebelAward2");
    // The refusal holds for this one request until OR_Succeed takes it back. In between the empty
    // ranking shows Nobody, and touching that asks again.
    const auto refuse = [this](int code) {
        servers->set(fmt::format("refuse={}:{}", CS_CrusadeRebelExploitRank, code));
    };
    refuse(eOR_TimesLimit);
    touch("RebelArmy/Btn_Ranking");
    ASSERT_TRUE(until([] { return widget("RebelArmy/Rank/Nobody")->shown(); }));
    refuse(OR_Succeed);
    touch("RebelArmy/Rank/Nobody");
    ASSERT_TRUE(until([] { return widget("RebelArmy/Rank/PlayerParent/0/Name"); }));
    EXPECT_NE(widget("RebelArmy/Rank/PlayerParent/0/Name")->text(), "");
}

TEST_F(ModesTest, TheTowerIsSweptAndClimbed) {
    play();
    const auto& pool = *DataPool::m_TrialTowerPool;
    enter("Btn_TrialTower");
    ASSERT_TRUE(opens("TrialTowerRoomPage"));
    touch("TrialTowerRoomPage/Btn_jinru");
    ASSERT_TRUE(opens("TrialTowerPage"));
    touch("TrialTowerPage/Btn_Sweep");
    touch("PopupMenuGoodsPage/Btn1");
    ASSERT_TRUE(opens("GainAwardShowPage"));
    f_ClosePage("GainAwardShowPage");
    // The sweep ends on floor 4, and from there each fight won adds one: 5, then 6.
    EXPECT_EQ(pool.NowTower, 4);
    for (const int floor : {5, 6}) {
        touch("TrialTowerPage/Btn_Challenge");
        fight("TrialTowerFinshPage", "TrialTowerPage");
        ASSERT_EQ(pool.NowTower, floor);
    }
}

using ClosedTowerTest = PlayedFixture;
TEST_F(ClosedTowerTest, SaysSoToWhoIsIn) {
    constexpr int kTower = 84;
    // One open day and 9999 closed ones make a round of 10000 days, so after the first of January
    // 2020 the tower stays closed for some 27 years. The message below says that the player is
    // inside all the same.
    use(tables::m_GameParamSC, fmt::format("{}@,1@,20200101@,1@,9999", kTower));
    game.say(SC_TowerEnter, TowerEnterMsg{{}, {1}, {2}, {5}});
    open("TrialTowerPage");
    touch("TrialTowerPage/Btn_Reset");
    game.hear(CS_TowerReset);
    game.answer(CS_TowerReset, eOR_LevelLimit);
    EXPECT_EQ(tips().back(), "Tháp Thí Luyện đã đóng cửa");
}

TEST_F(ModesTest, WhoFallsInTheTowerBeginsAnewForAToken) {
    constexpr int kToken = 209;
    play();
    auto& pool = *DataPool::m_TrialTowerPool;
    enter("Btn_TrialTower");
    touch("TrialTowerRoomPage/Btn_jinru");
    ASSERT_TRUE(opens("TrialTowerPage"));
    // The win counts on the server though its answer is lost, so the pool must still move from
    // floor 1 to 2.
    servers->set(fmt::format("lose={}", CS_TowerChallenge));
    touch("TrialTowerPage/Btn_Challenge");
    ASSERT_TRUE(until([&] { return pool.NowTower == 2; })) << "a fight that nobody saw";
    servers->set("lose=0");

    // Fights on without the page until he falls. f_Challeng empties FinshRet, so a value in it is
    // the answer to this fight and not to the one before. The state has to be looked at after each
    // answer, as a defeat ends the loop.
    while (pool.NowState == TrialTowerPool::TowerState::NoEnter) {
        pool.f_Challeng({});
        ASSERT_TRUE(until([&] { return pool.FinshRet.has_value(); }));
    }
    ASSERT_TRUE(until([] { return widget("TrialTowerPage/Btn_Reset")->shown(); }, 60));
    f_ClosePage("GainAwardShowPage");  // what the first fight has brought
    touch("TrialTowerPage/Btn_Reset");
    ASSERT_TRUE(opens("TrialTowerRoomPage"));
    // Counted after the reset and before the entry, because it is the entry that takes the token.
    const int tokens = f_GetGoodNum(EM_ResourceType::Good, kToken);
    touch("TrialTowerRoomPage/Btn_jinru");
    ASSERT_TRUE(opens("TrialTowerPage"));
    EXPECT_EQ(pool.NowTower, 1);
    EXPECT_EQ(f_GetGoodNum(EM_ResourceType::Good, kToken), tokens - 1);

    // Three days, 3 * 86400 seconds, bring the next round.
    servers->set("later=259200");
    EXPECT_TRUE(until([&] { return pool.isFirst; }, 90)) << "each round begins with a free entry";
}

TEST_F(ModesTest, HeroesPatrolLandsAndHelpFriends) {
    play();
    const auto& pool = *DataPool::m_PatrolPool;
    const auto stateOf = [&](std::size_t land) { return pool.m_SelfPatrolDt()->m_PatrolLands[land].m_State; };
    enter("Btn_Patrol");
    ASSERT_TRUE(opens("PatrolPage"));
    touch("PatrolPage/BtnGetAwardOnekey");
    ASSERT_TRUE(opens("PatrolAwardOnekeyPage"));
    touch("PatrolAwardOnekeyPage/BtnGetAward");
    ASSERT_TRUE(opens("GainAwardShowPage"));
    f_ClosePage("GainAwardShowPage");
    EXPECT_EQ(stateOf(0), PatrolLandState::CanPatrol);

    touch("PatrolPage/Lands/1/Place");
    touch("PatrolLandPage/BtnChangeCard");
    touch("PatrolSelectCardPage/CardParent/0/BtnSelect");
    touch("PatrolLandPage/BtnBeginPatrol");
    EXPECT_TRUE(reads("Bắt đầu tuần tra"));
    EXPECT_EQ(stateOf(1), PatrolLandState::Patroling);
    touch("PatrolLandPage/BtnClose");

    touch("PatrolPage/BtnPatrolOnekey");
    touch("PatrolOnekeyPage/BtnBeginPatrol");
    touch("PopupMenuPage/Btn1");
    EXPECT_TRUE(reads("Tất cả các vùng đã bắt đầu tuần tra"));
    EXPECT_EQ(stateOf(0), PatrolLandState::Patroling);

    touch("PatrolPage/Lands/2/Place");
    touch("PatrolLandPage/BtnChallenge");
    fight("PatrolBattleFinishPage", "PatrolPage");
    EXPECT_EQ(stateOf(2), PatrolLandState::CanPatrol);

    touch("PatrolPage/BtnVisitFriend");
    ASSERT_TRUE(opens("PatrolVisitFriendPage"));
    touch("PatrolVisitFriendPage/FriendItemParent/0/BtnVisit");
    EXPECT_TRUE(reads("Đã đến thăm lãnh địa của bạn hữu"));
    const auto& lands = pool.f_GetForId(pool.m_FriendInfoList().front().userId)->m_PatrolLands;
    // The position in the list is also the number of the land's widget on the page. The iterator
    // is read again after the riot is put down, so the pool has to update its lands in place and
    // not build the list anew.
    const auto riot = std::ranges::find_if(lands, &PatrolLandNode::m_bIsRiot);
    ASSERT_NE(riot, lands.end());
    touch(fmt::format("PatrolPage/Lands/{}/Place", riot - lands.begin()));
    ASSERT_TRUE(opens("PatrolLandPage"));
    touch("PatrolLandPage/BtnPacifyRiot");
    ASSERT_TRUE(opens("PatrolPacifyAwardPage"));
    EXPECT_EQ(*pool.m_iPacifyTimes, 1);
    EXPECT_FALSE(riot->m_bIsRiot());
}
}  // namespace
