/*
 * Checks the pool that reads award texts, keeps what waits in the award centre and collects what
 * the player gains. use() fills a table from a short text; game plays the server, with hear() for
 * a request, answer() for its reply and say() for a message unasked. Time passes in two ways:
 * app.advance() moves the program's loop, while game.serverTime is the server's clock and reaches
 * the pool when a message tells it.
 */
#include "core/PoolFixture.h"
#include "core/data/AwardPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/net/AfterGame.h"
#include "core/ui/UIMessageDef.h"
#include "tables/GeneralTables.h"
#include "tables/PvpTables.h"

namespace {
std::string list(const AwardList& awards) {
    std::string text;
    for (const auto& award : awards)
        text += fmt::format("{};{};{} ", static_cast<int>(award.mResourceType), award.mResourceId,
                            award.mResourceNum);
    return text;
}

struct AwardPoolTest : PoolFixture {
    AwardPool& awards = *DataPool::m_AwardPool;
    const ReddotMessagePool& dots = *DataPool::m_ReddotMessagePool;
};

TEST_F(AwardPoolTest, ATextNamesEachThingOnce) {
    use(tables::m_AwardSC, "1@,0@,@,2;1001;5#0;0;0#2;1001;7A1;8;300#broken#4;1204;1|2@,0@,@,1;8;50");
    // Award 1 lists 2;1001 twice, and here the first entry wins with 5. The entry 0;0;0 and the
    // broken one are dropped. Both # and A separate entries.
    EXPECT_EQ(list(f_GetAwardPoolDTByAwardId(1)), "2;1001;5 1;8;300 4;1204;1 ");
    EXPECT_EQ(list(f_GetAwardPoolDTByAwardId(1, 3)), "2;1001;15 1;8;900 4;1204;3 ");
    // The thing given beforehand goes first, so its 1;8;7 pushes out the table's 1;8;300.
    EXPECT_EQ(list(f_GetAwardPoolDTByAwardId({1, 8, 7}, 1)), "1;8;7 2;1001;5 4;1204;1 ");
    // Over several awards equal things are added up instead: 2;1001 gives (5 + 7) * 2 = 24, and
    // 1;8 gives (50 + 300) * 2 = 700.
    EXPECT_EQ(list(f_GetAwardPoolDTByAwardIdArray({2, 1}, 2)), "1;8;700 2;1001;24 4;1204;2 ");
    EXPECT_EQ(list(f_GetAwardPoolDTByAwardId(3)), "");

    use(tables::m_ArenaRankAwardSC, "1@,1@,10@,1;7;50|2@,5@,20@,1;7;5#1;11;9");
    // Rank 5 lies in both ranges, 1 to 10 and 5 to 20. The rows are joined, and the first 1;7
    // keeps its 50.
    EXPECT_EQ(list(f_GetArenaRankAward(5)), "1;7;50 1;11;9 ");
}

TEST_F(AwardPoolTest, TheAwardCentreFollowsTheServer) {
    int told = 0;
    awards.f_AwardCenter({this, [&] { ++told; }});
    game.hear(CS_AwardCenter);
    AwardPoolDT award;
    for (const int id : {5, 6, 7}) {
        award.iId = id;
        game.say(SC_AwardCenter, award);
    }
    award.m_Param[0] = 1;
    // Id 7 is known already, so nobody is told. That is why told is 4 below: three additions and
    // one removal.
    game.say(SC_AwardCenter, award);
    EXPECT_EQ(awards.f_GetForId(7)->m_Param[0], 0) << "it stays as it was told first";
    game.say(SC_AwardCenterRemove, std::int64_t{6});
    EXPECT_EQ(awards.f_Count(), 2);
    EXPECT_EQ(told, 4);
    game.say(SC_AwardCenterRcvAll, 0);
    EXPECT_EQ(awards.f_Count(), 0);
    EXPECT_EQ(told, 5);
    game.say(SC_AwardCenter, award);
    EXPECT_NE(awards.f_GetForId(7), nullptr);
    award.iId = 8;
    game.say(SC_AwardCenter, award);

    // After a lost connection, and perhaps a lost answer.
    uiMessages().f_Broadcast(UIMessageDef::UI_STARTGAME);
    game.hear(CS_AfterGame);
    app.advance(3);  // pings are answered sooner
    EXPECT_EQ(awards.f_Count(), 2) << "what waits for him is there all the time";
    // The award sent here has id 8. The answer ends the new list and drops 7, which wasn't sent
    // again.
    game.say(SC_AwardCenter, award);
    game.answer(CS_AfterGame);
    EXPECT_EQ(awards.f_Count(), 1);
    EXPECT_NE(awards.f_GetForId(8), nullptr);

    bool isDone = false;
    awards.f_OneKeyRewardGet({{this, [&] { isDone = true; }}, nullptr});
    game.hear(CS_AwardCenterRecvAll);
    game.say(SC_AwardCenterRcvAll, 0);
    EXPECT_TRUE(isDone) << "no other answer comes";
}

TEST_F(AwardPoolTest, TheLastAwardsOfEachKindAreKept) {
    const auto gold = [](int num) { return ResourceAwardMsg{{1}, {7}, {num}}; };
    game.say(SC_RandAward, int{eAward_Cdkey}, 2, gold(1), gold(2));
    game.say(SC_RandAward, int{eAward_Lottery}, 1, gold(3));
    game.say(SC_RandAward, int{eAward_Cdkey}, 1, gold(4));
    EXPECT_EQ(list(awards.f_GetAwardPoolDTByType(eAward_Cdkey)), "1;7;4 ");
    EXPECT_EQ(list(awards.f_GetAwardPoolDTByType(eAward_Lottery)), "1;7;3 ");
    EXPECT_EQ(list(awards.f_GetAwardPoolDTByType(eAward_UseItem)), "");
}

TEST_F(AwardPoolTest, WhatADeedBringsIsToldAlsoWhenItComesLate) {
    RuntimeValues::m_curScene = EM_Scene::GameMain;
    const auto gain = [] { AwardPool::f_AddAward(EM_ResourceType::Good, 7, 1); };
    awards.f_BeginDeed();
    EXPECT_FALSE(awards.f_ShowGains());
    app.advance(1);
    gain(), gain();
    EXPECT_EQ(list(awards.m_GetLoginAward), "2;7;2 ") << "there may be more";
    app.advance(0.4);
    EXPECT_EQ(list(awards.m_GetLoginAward), "") << "it is told";
    gain();
    app.advance(0.4);
    EXPECT_EQ(list(awards.m_GetLoginAward), "2;7;1 ") << "that is something else";
}

TEST_F(AwardPoolTest, TokensThatGrowBackAreNoGain) {
    constexpr int kMinutes = 30;
    use(tables::m_GameParamSC, fmt::format("{}@,{}", int{eParam_CrusadeTokenMinutes}, kMinutes));
    RuntimeValues::m_curScene = EM_Scene::GameMain;
    const auto tell = [&](int tokens) {
        game.say(SC_UserAttr, 1, UserAttrMsg{{eUserAttr_CrusadeToken}, {tokens}});
    };
    const auto tellTime = [&] { game.say(SC_CrusadeTokenTime, game.serverTime); };
    const auto wait = [&](int minutes) {
        game.serverTime += minutes * 60;
        game.say(PING_Reps, game.serverTime);
    };
    tell(10);
    awards.f_BeginDeed();
    tell(5);
    tellTime();
    wait(kMinutes);
    tell(6);
    tellTime();
    // Two tokens grow in 60 minutes, so the step from 6 to 8 is no gain, though the new time
    // arrives before the new count.
    wait(2 * kMinutes);
    tellTime();
    tell(8);
    EXPECT_EQ(list(awards.m_GetLoginAward), "");
    tell(9);
    EXPECT_EQ(list(awards.m_GetLoginAward), "1;17;1 ");
    wait(kMinutes);
    // Four more tokens, of which one grew in the 30 minutes: 1 + 3 = 4 gained so far.
    tell(13);
    EXPECT_EQ(list(awards.m_GetLoginAward), "1;17;4 ") << "one of them has grown back";
    tellTime();
    wait(kMinutes);
    // The fall to 8 takes nothing off the gains, and the step to 9 counts in full: 4 + 1 = 5.
    tell(8);
    tell(9);
    EXPECT_EQ(list(awards.m_GetLoginAward), "1;17;5 ") << "none grows while there are enough";
}

TEST_F(AwardPoolTest, GainsAreCollectedAndLightTheirBag) {
    using enum EM_ResourceType;
    use(tables::m_GameParamSC, "32@,20");
    DataPool::m_UserData->m_Level = 19;
    // 1 + 2 + 3 = 6 fragments, while 0 and -4 add nothing. The red dot counts the three calls that
    // added something, not the six pieces.
    for (const int num : {1, 2, 3, 0, -4}) AwardPool::f_AddAward(CardFragment, 1204, num);
    AwardPool::f_AddAward(Good, 1204, 1);
    AwardPool::f_AddAward(Treasure, 1, 1);
    RuntimeValues::m_curScene = EM_Scene::BattleMain;
    // Nothing is collected in BattleMain, so 2;7;1 is missing from the list.
    AwardPool::f_AddAward(Good, 7, 1);
    EXPECT_EQ(list(awards.m_GetLoginAward), "5;1204;6 2;1204;1 8;1;1 ");
    EXPECT_EQ(dots.f_GetNum(EM_ReddotMsgType::CardFragmentBagNewGoods), 3);
    EXPECT_EQ(dots.f_GetNum(EM_ReddotMsgType::TreasureBagNewGoods), 0) << "the player has no treasures yet";
}
}  // namespace
