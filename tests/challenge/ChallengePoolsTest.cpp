/*
 * Drives the pools of the tower, the rebels, the patrols and the climb without any pages. A test
 * fills the tables with a few short rows, lets the scripted server say a message, and compares
 * what the pool then knows, which requests it sends and how many dots it counts. Time moves by
 * wait(), which also lets requests go out or run out. The rows are chosen so that expected values
 * can be worked out by hand.
 */
#include "challenge/PatrolPool.h"
#include "challenge/RebelArmyPool.h"
#include "challenge/RunningManPool.h"
#include "challenge/TrialTowerPool.h"
#include "core/PoolFixture.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "heroes/CardPool.h"
#include "tables/ChallengeTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

namespace {
// The pools of the modes read tables while they are made.
struct ChallengePoolsTest : PoolFixture {
    // The friend's id doesn't fit into 32 bits: cut to an int it would be 0, and his lands would
    // be missed.
    static constexpr std::int64_t kMe = 7, kFriend = 1LL << 33;
    int now = GameSocket::GetInstance().f_GetServerTime();  // 2023-11-15, 05:13 in Vietnam

    ChallengePoolsTest() { DataPool::m_UserData->m_iUserId = kMe; }
    void wait(double seconds) { MainLoop::instance().advance(seconds); }
};

TEST_F(ChallengePoolsTest, TheTowerIsOpenOnSomeDaysOfEachRound) {
    // A round is 3 open days and 4 closed ones, counted from the start, and today is the 15th. A
    // start on the 13th makes this the third day, so one day is left; a start on the 6th is 9 days
    // back, and 9 % 7 = 2 gives the same. After a start on the 12th the end was this midnight,
    // which is still told; a day later it is 0.
    const struct {
        int start;
        bool open;
        int starsEndIn;
    } cases[] = {{20231116, false, 0},  {20231115, true, 3},
                 {20231113, true, 1},   {20231112, false, 0 /* since midnight */},
                 {20231111, false, -1}, {20231108, true, 3},
                 {20231106, true, 1}};
    const auto& tower = *DataPool::m_TrialTowerPool;
    const int midnight = 1'699'981'200;
    for (const auto& [start, open, starsEndIn] : cases) {
        tables::m_GameParamSC.rows().clear();
        use(tables::m_GameParamSC, fmt::format("84@,45@,{0}@,3@,4|85@,45@,{0}@,3@,4", start));
        EXPECT_EQ(tower.isOpen(), open) << start;
        const bool shine = start <= 20231115 && starsEndIn >= 0;
        EXPECT_EQ(tower.mNowEndTime(), shine ? midnight + starsEndIn * BaseTools::kDay : 0) << start;
    }
}

TEST_F(ChallengePoolsTest, ThePlayerClimbsUntilHeLosesOrIsAtTheTop) {
    use(tables::m_TrialTowerSC, "1|2|3");
    auto& tower = *DataPool::m_TrialTowerPool;
    using enum TrialTowerPool::TowerState;
    game.say(SC_TowerEnter, TowerEnterMsg{u8{1}, u8{1}, u8{1}, u8{1}});
    EXPECT_EQ(tower.NowTower, 2);
    EXPECT_EQ(tower.NowState, NoEnter);
    tower.f_Challeng({});
    EXPECT_FALSE(tower.FinshRet);
    const struct {
        int won, floor;
        TrialTowerPool::TowerState state;
    } fights[] = {{1, 3, NoEnter}, {0, 3, Fail}, {1, 3, Suc}};
    // A win leads from floor 2 to 3, a defeat leaves him there with Fail, and a win on 3, the last
    // row of the table, gives Suc without a fourth floor.
    for (const auto& [won, floor, state] : fights) {
        game.say(SC_TowerChallengeRet, u8(won));
        EXPECT_EQ(tower.FinshRet, won == 1);
        EXPECT_EQ(tower.NowTower, floor);
        EXPECT_EQ(tower.NowState, state);
    }
    bool isIn = false;
    tower.f_Enter({{this, [&] { isIn = true; }}, {}});
    EXPECT_TRUE(isIn) << "without asking again";
    // Whether the reset is answered or runs out after 60 seconds, the pool must forget that he is
    // in. Otherwise the next f_Enter would call back at once, as above, and send nothing.
    for (const bool isAnswered : {true, false}) {
        game.say(SC_TowerEnter, TowerEnterMsg{u8{0}, u8{1}, u8{1}, u8{1}});
        tower.f_Reset({});
        game.hear(CS_TowerReset);
        isAnswered ? game.answer(CS_TowerReset) : wait(60);
        EXPECT_FALSE(tower.isEnter);
        tower.f_Enter({});
        game.expect(CS_TowerEnter);
    }
}

TEST_F(ChallengePoolsTest, ExploitsBringTheAwardsOfTheLevel) {
    use(tables::m_ExploitLvSC, "1@,0|2@,50");
    std::string rows = "99@,1@,1";
    // Row 99 belongs to the levels below 50 and must not appear for a hero of 51. The other twelve
    // need exploits of 0, 100 and so on up to 1100.
    for (int i = 0; i < 12; ++i) rows += fmt::format("|{}@,2@,{}", i + 1, 100 * i);
    use(tables::m_ExploitAwardSC, rows);
    use(tables::m_CardSC, "1000@,Lan@,1");
    CardPoolDT player;
    player.iId = 1;
    player.m_iTempleteId = 1000;
    player.m_iLv = 51;
    game.say(SC_CardInit, kLoaded, 1, player);

    CrusadeRebelInitMsg done;
    done.uExploit = 1000;
    // The decimal digits are read from the left, ten awards to a flag: 1 is taken, 0 leaves it to
    // the exploits, and 2 can't be taken either. So the first flag gives x, seven times !, x and a
    // dot. In the second, award 11 is taken, and award 12 needs 1100 of his 1000.
    done.uAwardFlag = {i32{1'000'000'012}, i32{1'000'000'000}};
    game.say(SC_CrusadeRebelInit, done);
    std::string states;
    for (const auto& award : DataPool::m_RebelArmyPool->f_GetExploitAward())
        states += award.iState == EM_AwardGetState::AlreadyGet ? 'x'
                  : award.iState == EM_AwardGetState::CanGet   ? '!'
                                                               : '.';
    EXPECT_EQ(states, "x!!!!!!!x.x.");
    EXPECT_EQ(reddot(EM_ReddotMsgType::RebelArmyAward), 7);
}

TEST_F(ChallengePoolsTest, OneListOfRebelsIsForAllWhoAsked) {
    RelationServer relation;
    game.tellOf(relation);
    relation.hear(CR_Login);
    int told = 0;
    const auto ask = [&] { DataPool::m_RebelArmyPool->f_CrusadeRebelList({this, [&] { ++told; }}); };
    // The second call comes 3 seconds after the first and shares its request, while the third, 6
    // seconds later, sends a new one. A single answer then calls back all three.
    ask();
    wait(3);
    ask();
    relation.hear(CR_CrusadeRebelList);
    wait(6);
    ask();
    relation.hear(CR_CrusadeRebelList);
    EXPECT_EQ(relation.timesHeard(CR_CrusadeRebelList), 2);

    RebelPoolDT rebel;
    rebel.iId = kMe;
    rebel.hpPercent = 1;
    // Counted from the start of the test, of which 9 seconds are gone, so the wait of 20 below
    // passes the end.
    rebel.m_EndTime = now + 20;
    relation.say(RC_CrusadeRebelList, 1, rebel);
    EXPECT_EQ(told, 3);
    EXPECT_EQ(reddot(EM_ReddotMsgType::RebelArmy), 1);
    wait(20);
    EXPECT_EQ(reddot(EM_ReddotMsgType::RebelArmy), 0) << "it has gone";
    relation.say(RC_CrusadeRebelList, 0);
    EXPECT_EQ(DataPool::m_RebelArmyPool->f_Count(), 0) << "somebody has beaten it";

    // No time passes between the two calls, so the second request goes out just because the lost
    // connection has ended the first.
    ask();
    relation.hear(CR_CrusadeRebelList);
    relation.hangUp();
    relation.hear(CR_Login);
    ask();
    relation.hear(CR_CrusadeRebelList);
}

struct PatrolTest : ChallengePoolsTest {
    PatrolPool& patrol = *DataPool::m_PatrolPool;

    PatrolTest() {
        use(tables::m_PatrolLandSC, "1@,Đồng|2@,Rừng@,1|3@,Núi@,2");
        // The 30 is the minutes between two events, and the 8 the hours of the whole patrol.
        use(tables::m_PatrolTypeSC, "5@,1@,@,0@,30@,8");
        use(tables::m_CardSC, "1204@,Triệu Vân");
        use(tables::m_PatrolEventSC, "1@,【x】 nhặt được 【x1】|101@,【x2】 giúp 【x】 trong 【x3】");
        use(tables::m_BaseGoodsSC, "200@,Bánh");
    }
    PatrolLandMsg land(int id, int began, int award = 0) {
        return {{id}, {}, {}, {1204}, {5}, {began}, {}, u8(award)};
    }
    std::string states() {
        std::string states;
        for (const auto& land : patrol.m_SelfPatrolDt()->m_PatrolLands)
            states += std::to_string(static_cast<int>(land.m_State));
        return states;
    }
};

TEST_F(PatrolTest, LandsAreConqueredInOrderAndPatrolled) {
    // The digits are the states of lands 1 to 3. A land the server tells of is his: 2 is idle, 3
    // on patrol, 4 has an award waiting. The first land after those is 1, open to a challenge, and
    // what lies behind it is 0.
    game.say(SC_PatrolInit, kMe, 1, land(1, 0));
    EXPECT_EQ(states(), "210");
    game.say(SC_PatrolInit, kMe, 2, land(1, now), land(2, 0, 1));
    EXPECT_EQ(states(), "341");
    EXPECT_EQ(reddot(EM_ReddotMsgType::PatrolGetAward), 1);
    const auto& wood = patrol.m_SelfPatrolDt()->m_PatrolLands[1];
    game.say(SC_PatrolEvent, kMe, 2, 1,
             PatrolEventMsg{u8{0}, u32(now), u8{1}, {3}, {i32{2}, i32{200}, i32{11}}});
    EXPECT_EQ(wood.m_EventList.size(), 1U);
    game.say(SC_PatrolInit, kMe, 1, land(2, 0));
    EXPECT_TRUE(wood.m_EventList.empty());
    EXPECT_EQ(reddot(EM_ReddotMsgType::PatrolGetAward), 0);
}

TEST_F(PatrolTest, WhatHappensToAFriendsHeroIsOfHisPresentPatrol) {
    const auto visit = [&](const PatrolLandMsg& land) { game.say(SC_PatrolInit, kFriend, 1, land); };
    visit(land(1, now));
    const auto& events = patrol.f_GetForId(kFriend)->m_PatrolLands[0].m_EventList;
    // Each round adds an event and then visits again. Another beginning means another patrol, so
    // the events go; a finished patrol that waits for its award keeps them. That makes the
    // expected size equal to isAward.
    for (const auto& next : {land(1, now + 60), land(1, 0, 1), land(1, now + 120)}) {
        game.say(SC_PatrolEvent, kFriend, 1, 1, PatrolEventMsg{u8{0}, u32(now), u8{1}, {3}, {}});
        visit(next);
        EXPECT_EQ(events.size(), next.isAward) << next.beginTime;
    }
}

TEST_F(PatrolTest, EventsAreToldWithTheirAwards) {
    DataPool::m_UserData->m_szRoleName = "Lan";
    game.say(SC_PatrolInit, kFriend, 1, land(1, now));
    const auto& field = patrol.f_GetForId(kFriend)->m_PatrolLands[0];
    // For event 1 the values are the type and id of the goods, and num is how many. For event 101
    // the first value is the id of the helper instead, here the player himself, and the 8 hours
    // come from the type of the patrol.
    const struct {
        int event, num, type, id, multiple;
        const char* text;
    } cases[] = {
        {1, 3, 2, 200, 0, "Triệu Vân nhặt được Bánhx3"},
        {1, 3, 2, 200, 11, "Triệu Vân nhặt được Bánhx3(3 lần)"},
        {101, 3, kMe, 0, 0, "Lan giúp Triệu Vân trong 8 giờ"},
    };
    for (const auto& [event, num, type, id, multiple, text] : cases)
        EXPECT_EQ(
            field.m_szEventDesc({{}, {1'700'000'000}, u8(event), {num}, {i32{type}, i32{id}, i32{multiple}}}),
            fmt::format("[goldText][05:13:20][-] {}", text));
}

TEST_F(PatrolTest, TheServerIsAskedWheneverSomethingMayHaveHappened) {
    // The counts add up over the cases. 29 minutes is still in the first half hour and asks
    // nothing new, 31 is in the second, and 59 is there too. One minute past 8 hours the patrol is
    // over, which is worth a last question.
    const struct {
        int minutesAgo, asked;
    } cases[] = {{1, 1}, {29, 1}, {31, 2}, {59, 2}, {8 * 60 - 1, 3}, {8 * 60 + 1, 4}};
    for (const auto& [minutesAgo, asked] : cases) {
        game.say(SC_PatrolInit, kMe, 1, land(1, now - 60 * minutesAgo));
        const auto& own = *patrol.m_SelfPatrolDt();
        patrol.f_PatrolingCheckTime(own, own.m_PatrolLands[0]);
        wait(2);
        EXPECT_EQ(game.timesHeard(CS_PatrolEvent), asked) << minutesAgo;
    }
}

struct RunningManTest : ChallengePoolsTest {
    RunningManTest() {
        use(tables::m_RunningManChapterSC, "1@,a@,1;2;3@,8;8;8@,11@,12@,13|2@,b@,4;5;6@,8;8;8@,21@,22@,23");
        std::string tollgates;
        for (int i = 1; i <= 6; ++i)
            tollgates += fmt::format("{}{}@,t@,0@,0@,0@,0@,0@,0@,2@,9;8;7@,100;200;300@,1;2;{}",
                                     i > 1 ? "|" : "", i, i);
        use(tables::m_RunningManTollgateSC, tollgates);
        use(tables::m_RunningManBuffSC, "1@,5@,0@,100@,200@,300|2@,6@,0@,10@,20@,30");
        use(tables::m_AwardSC, "");
        // The chapters are built from the tables, so the pools are made again now that these are
        // filled.
        DataPool::f_InitPool();
    }
    static RunningManChapterPoolDT chapter(int id, std::array<i8, 3> results, int buff = 0) {
        return {u16(id), {}, u8(buff), {u8{1}, u8{2}, u8{1}}, results};
    }
};

TEST_F(RunningManTest, ChaptersSayHowFarThePlayerIs) {
    auto& climb = *DataPool::m_RunningManPool;
    // Positive results are stars, a negative one is a lost fight, and 0 is still to come. The last
    // argument is which of the offered buffs 1, 2 and 1 was chosen: the third is buff 1 at 300,
    // the first is buff 1 at 100, so one property of 400 remains. The 8 stars of chapter 1 reach
    // its second box, 12.
    game.say(SC_RunningManChap, 2, chapter(1, {i8{3}, i8{3}, i8{2}}, 3),
             chapter(2, {i8{3}, i8{-2}, i8{0}}, 1));
    EXPECT_EQ(climb.m_iCurPassChapter(), 1);
    EXPECT_TRUE(climb.m_bIsLose());
    ASSERT_EQ(climb.m_BuffPropertyList().size(), 1U);
    EXPECT_EQ(climb.m_BuffPropertyList()[0].iPro, 400);
    EXPECT_EQ(climb.f_GetForId(1)->f_GetBoxAward(), 12);
    EXPECT_EQ(f_GetPassTypeDesc(*climb.f_GetForId(1)->m_TollgatePoolDTs()[0].m_TollgateTemplate, 3),
              "Thắng trong 7 hiệp");

    // The defeat is forgotten before the server has agreed. When it refuses, the pool has to ask
    // for the true state again.
    climb.f_RunningManReset({});
    EXPECT_FALSE(climb.m_bIsLose());
    game.hear(CS_RunningManReset);
    game.answer(CS_RunningManReset, eOR_VipLimit);
    game.hear(CS_RunningManInit);
}

TEST_F(RunningManTest, ASweepIsReadTollgateByTollgate) {
    auto& climb = *DataPool::m_RunningManPool;
    const auto all = std::array{i8{3}, i8{3}, i8{3}};
    game.say(SC_RunningManChap, 2, chapter(1, all, 2), chapter(2, all));
    // Percentages of money and prestige. The sweep starts at the second tollgate, whose three
    // stars give 300 and 2. The lucky third gives 300 * 120% = 360 and 3 * 200% = 6. Line type 1
    // is the chosen buff, which chapter 2 lacks, type 2 closes a chapter, and type 3 is the sum:
    // 300 + 360 + 3 * 300 = 1560, and 2 + 6 + 4 + 5 + 6 = 23.
    const std::array<u16, 2> usual{u16{100}, u16{100}}, lucky{u16{120}, u16{200}};
    game.say(CS_RunningManSweepRet, 1, 1, 5, usual, lucky, usual, usual, usual);
    std::string lines;
    for (const auto& line : climb.m_SweepResults())
        lines +=
            fmt::format("{}:{}:{} ", static_cast<int>(line.m_eResultType), line.m_iMoney, line.m_iPrestige);
    EXPECT_EQ(lines, "0:300:2 0:360:6 1:0:0 2:0:0 0:300:4 0:300:5 0:300:6 2:0:0 3:1560:23 ");
    EXPECT_EQ(climb.m_SweepResults()[1].m_szMoneyDesc, "[goldText]（+20%）[-]");
}
}  // namespace
