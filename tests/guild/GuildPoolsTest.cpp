/*
 * Tests the pools that keep what the client knows of guilds, without any pages: guild data,
 * members, applicants, dungeon, battle, red packets and skills. Messages are fed in as if the game
 * or relation server had sent them, through belong, describe, meet or a plain say, and the tests
 * then look at lists, red dots and the requests the pools send. Several tests rest on one rule:
 * what belongs to a guild is dropped when the player leaves it, and what may have changed during a
 * lost connection is asked for again.
 */
#include "core/PoolFixture.h"
#include "core/data/CelebrationPool.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/FormulaTools.h"
#include "core/util/LocalDataTools.h"
#include "guild/LegionBattlePool.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionInfor.h"
#include "guild/LegionPlayerPool.h"
#include "guild/LegionRedPacketPool.h"
#include "guild/LegionSkillPool.h"
#include "shop/CurrencyShop.h"
#include "social/GeneralPlayerPool.h"
#include "tables/GuildTables.h"

namespace {
constexpr int kGuild = 5, kOther = 6;

struct GuildPoolsTest : RelationFixture {
    LegionInfor& guilds = *DataPool::m_LegionInfor;
    LegionPlayerPool& members = *DataPool::m_LegionPlayerPool;

    // The player has this post in the guild, or none.
    void belong(int guild, int post) {
        game.say(SC_UserLegionInit,
                 LegionUserMsg{{guild}, {static_cast<std::uint8_t>(post)}, {0}, {0}, {0}, {0}});
    }
    // The texts follow the fixed part as one string, name and notice each ended by '#', with the
    // length before them. That length is in bytes: "Mây#Chào#" has nine characters but takes 11,
    // as â and à need two each.
    void describe(int id, int level, std::string_view texts) {
        relation.say(RC_LegionInfo,
                     LegionInfoMsg{{id}, {1}, {id}, {201}, {1}, {static_cast<std::uint8_t>(level)}, {0}, {3}},
                     static_cast<int>(texts.size()), texts);
    }
    // Tells a player's power, which the order of the members depends on.
    void meet(std::int64_t id, int power) {
        relation.say(RC_UserExtra, PlayerExtraMsg{{id}, {{9}, {power}, {0}, {}, {}}});
    }
};

TEST_F(GuildPoolsTest, WhoWasTakenInWhileHeWasAwayReadsItWhenHeComesBack) {
    // The guild he was last seen in is kept on the device. Here it says none, while the server now
    // says 5, and this difference is what makes the welcome wait for him.
    LocalDataTools::f_SetLocalData(EM_LocalDataType::Legion, 0);
    belong(kGuild, eLegionPos_Member);
    relation.expect(CR_LegionInfo, 0);
    describe(kGuild, 3, "Mây#Chào#");
    relation.answer(CR_LegionInfo);
    EXPECT_TRUE(DataPool::m_CelebrationPool->f_IsWaiting());
}

TEST_F(GuildPoolsTest, HisGuildIsKnownAsLongAsHeBelongsToIt) {
    belong(kGuild, eLegionPos_Chief);
    relation.expect(CR_LegionInfo, 0);
    // Belonging to a guild and knowing it are two things: until its description arrives the
    // pointer is null, though the request is on its way.
    EXPECT_EQ(guilds.f_getUserLegion(), nullptr);
    describe(kGuild, 3, "Mây#Chào#");
    EXPECT_EQ(guilds.m_szLegionName(), "Mây");
    describe(kGuild, 3, "[bad]Mây");
    EXPECT_FALSE(guilds.m_szLegionName().starts_with("[bad]")) << "a name has no colour";
    // The guild has level 3, which meets a demand for 3 but not for 4. Without a guild even 3
    // isn't met, as the end of the test shows.
    EXPECT_TRUE(f_CheckOpen(5, 3).isOpen);
    EXPECT_FALSE(f_CheckOpen(5, 4).isOpen);

    // The notice is empty here, since the second description carried none and replaced "Chào". A
    // refusal must leave it so; the new text is kept once the server has accepted it.
    guilds.f_LegionNotice("Đánh!", {});
    game.hear(CS_Notice);
    game.answer(CS_Notice, eOR_HponeNoErr);
    EXPECT_EQ(guilds.f_getUserLegion()->Notice, "");
    guilds.f_LegionNotice("Đánh!", {});
    game.hear(CS_Notice);
    game.answer(CS_Notice);
    EXPECT_EQ(guilds.f_getUserLegion()->Notice, "Đánh!");

    belong(0, eLegionPos_None);
    EXPECT_EQ(guilds.m_szLegionName(), "");
    EXPECT_FALSE(f_CheckOpen(5, 3).isOpen);
}

TEST_F(GuildPoolsTest, TheListOfGuildsHasWhatWasAskedFor) {
    const auto names = [&] {
        std::string text;
        for (const auto* legion : guilds.f_GetLegionList()) text += legion->LegionName;
        return text;
    };
    // The request for his own guild is answered first, so that the next CR_LegionInfo is the one
    // for the list, told apart by its 1.
    belong(kGuild, eLegionPos_Member);
    relation.expect(CR_LegionInfo, 0);
    relation.answer(CR_LegionInfo);
    describe(kGuild, 3, "A");
    describe(kOther, 3, "B");  // for somebody else
    // From here on, descriptions count for the list. C and B get in as they arrive, while A is his
    // own guild and stays out. The next call puts B with level 3 before C with level 2, and the
    // one after his application to guild 7 brings C to the front.
    guilds.f_ExecuteAfterLegionInfo(true, {});
    relation.expect(CR_LegionInfo, 1);
    describe(7, 2, "C");
    describe(kGuild, 3, "A");
    relation.answer(CR_LegionInfo);
    describe(kOther, 3, "B");
    EXPECT_EQ(names(), "CB") << "also what comes after the answer";
    guilds.f_ExecuteAfterLegionInfo(true, {});
    EXPECT_EQ(names(), "BC") << "the best first";
    game.say(SC_LegionApplyList, 0, 0, kGained, 1, std::int64_t{7});
    guilds.f_ExecuteAfterLegionInfo(true, {});
    EXPECT_EQ(names(), "CB") << "before them those he has applied to";
    // The answer that the guild doesn't exist shows that the list is out of date, so the next call
    // asks the server instead of sorting what it has.
    guilds.f_LegionDisapply(7, {});
    game.hear(CS_LegionDisapply);
    game.answer(CS_LegionDisapply, eOR_LegionNotFound);
    guilds.f_ExecuteAfterLegionInfo(true, {});
    relation.expect(CR_LegionInfo, 1);  // one of them is gone
}

TEST_F(GuildPoolsTest, ADeputyLearnsWhoWantsToComeIn) {
    using enum EM_LegionOperateType;
    constexpr auto kReddot = EM_ReddotMsgType::LegionApplicantList;
    constexpr int kRemoved = 3;
    belong(kGuild, eLegionPos_Member);
    EXPECT_FALSE(members.f_IsEnoughPermission(ApplicantList));
    // Becoming a deputy is enough to make the client ask for the applicants, whom a plain member
    // may not see.
    belong(kGuild, eLegionPos_Deputy);
    game.hear(CS_LegionApplicantList);
    EXPECT_TRUE(members.f_IsEnoughPermission(SetNotice));
    EXPECT_FALSE(members.f_IsEnoughPermission(DissolveLegion));
    relation.say(RC_LegionApplicantList, 0, 0, kLoaded, 2, std::int64_t{22}, std::int64_t{21});
    relation.answer(CS_LegionApplicantList);
    relation.say(RC_LegionApplicantList, 0, 0, kGained, 1, std::int64_t{5});
    EXPECT_TRUE(std::ranges::equal(members.f_GetApplicantList(), std::array{22, 21, 5})) << "as they came";
    // Of 22, 21 and 5 this takes away the first and the last. The unknown 23 must do no harm, and
    // 21 remains to keep the dot lit.
    relation.say(RC_LegionApplicantList, 0, 0, kRemoved, 3, std::int64_t{22}, std::int64_t{5},
                 std::int64_t{23});
    EXPECT_EQ(reddot(kReddot), 1);
    relation.hangUp();
    relation.hear(CR_Login);
    members.f_ExecuteAfterApplicantList();
    game.hear(CS_LegionApplicantList);  // who came in the meantime has gone unheard
    // The answer comes with no list before it, which means that nobody is waiting. The 21 from
    // before the break must not survive it.
    relation.answer(CS_LegionApplicantList);
    EXPECT_EQ(reddot(kReddot), 0) << "another officer has answered them";
    belong(kGuild, eLegionPos_Member);
    EXPECT_EQ(reddot(kReddot), 0);
}

TEST_F(GuildPoolsTest, MembersStandByTheirPostAndPower) {
    const auto list = [&] {
        std::string text;
        for (const auto& member : members.f_GetMembers()) text += fmt::format("{} ", member.iId);
        return text;
    };
    const auto own = DataPool::m_UserData->m_iUserId;
    belong(kGuild, eLegionPos_Member);
    meet(1, 10);
    meet(2, 20);
    meet(3, 30);
    relation.say(RC_UserLegion, LegionMemberPoolDT{{1}, {kGuild}, {eLegionPos_Chief}, {0}, {0}});
    relation.say(RC_LegionMemInit, 0, 0, kLoaded, 4, std::int64_t{1}, std::int64_t{2}, std::int64_t{3}, own);
    // The player himself stands first, even before the chief. After the chief, 1, come the others
    // by power: 3 with 30, then 2 with 20. Once 2 is a deputy, his post counts for more than the
    // power of 3.
    EXPECT_EQ(list(), fmt::format("{} 1 3 2 ", own));
    relation.say(RC_UserLegion, LegionMemberPoolDT{{2}, {kGuild}, {eLegionPos_Deputy}, {0}, {0}});
    EXPECT_EQ(list(), fmt::format("{} 1 2 3 ", own));
    EXPECT_EQ(members.m_iDeputyNum(), 1);

    std::vector<EM_LegionWarnType> warnings;
    uiMessages().f_AddListener(
        UIMessageDef::UI_LEGION_WARN_SHOW,
        {this, [&](const Value& why) { warnings.push_back(why.valueOr(EM_LegionWarnType::Dissolve)); }});
    members.f_LegionQuit({});
    game.hear(CS_LegionQuit);
    // This wish to quit is refused, so the loss of the guild that follows isn't his doing and is
    // told as Dissolve. The second wish is still unanswered when he is out, and that is told as
    // Quit.
    game.answer(CS_LegionQuit, eOR_HponeNoErr);
    belong(0, eLegionPos_None);
    EXPECT_EQ(list(), "");
    belong(kOther, eLegionPos_Member);
    members.f_LegionQuit({});
    belong(0, eLegionPos_None);
    EXPECT_EQ(warnings, (std::vector{EM_LegionWarnType::Dissolve, EM_LegionWarnType::Quit}));
}

TEST_F(GuildPoolsTest, EveryTwoHoursThereIsOneMoreFight) {
    const auto& dungeon = *DataPool::m_LegionDungeonPool;
    at({2026, 3, 2, 9});
    game.say(SC_LegionDungeonTimes, std::uint8_t{6}, std::uint8_t{1});
    const struct {
        int hour, minute, left;
        bool isOpen;
    } cases[] = {{9, 59, 0, false}, {10, 0, 0, true},  {11, 59, 0, true}, {12, 0, 1, true},
                 {21, 59, 5, true}, {22, 0, 6, false}, {23, 30, 6, false}};
    // The hours run from 10 to 22. One more fight comes at 12:00 and every two hours after it, so
    // there are five at 21:59 and six at 22:00, when the dungeon closes but the count stays.
    for (const auto& [hour, minute, left, isOpen] : cases) {
        at({2026, 3, 2, hour, minute});
        EXPECT_EQ(dungeon.m_iDungeonLeftTimes(), left) << hour;
        EXPECT_EQ(dungeon.f_IsInOpenTime(), isOpen) << hour;
    }
    EXPECT_EQ(dungeon.f_GetBuyCost(3), 450);
}

TEST_F(GuildPoolsTest, EveryMemberOpensOneBoxOfATollgate) {
    struct Box {
        u8 idx;
        i64 userId;
        u8 awardIdx;
    };
    use(tables::m_LegionChapterSC, "1@,Một@,11@,12@,13@,14|2@,Hai@,21@,22@,23@,24");
    use(tables::m_LegionTollgateSC, "12@,Thục");
    use(tables::m_LegionTollgateBoxSC, "12@,1@,8@,50@,3@,1@,7@,5@,2");
    DataPool::f_InitPool();
    auto& dungeon = *DataPool::m_LegionDungeonPool;
    std::string opened;
    // Writes one digit for each box, the award found in it or 0, and then + if the player may
    // still open one or - if not.
    const auto look = [&] {
        opened.clear();
        for (const auto& box : dungeon.f_GetTollgateAwardList(1, 2))
            opened += std::to_string(box.m_iAwardIdx);
        return opened + (dungeon.f_GetTollgateAwardCanGet(1, 2) ? "+" : "-");
    };
    LegionChapterPoolDT chapter{{1}, {}};
    // The first of the chapter's four tollgates, 11, still has life left. Boxes are asked for only
    // where the tollgate has fallen, so the requests name 12, 13 and 14.
    chapter.mTollgates[0].mHp = 10;
    game.say(SC_LegionDungeonInitChapter, chapter);
    dungeon.f_InitTollgates(1, {});
    for (const int fallen : {12, 13, 14}) game.expect(CS_LegionDungeonInitTollgate, fallen);
    game.say(SC_LegionDungeonInitTollgate, 12, 3, Box{{2}, {99}, {1}}, Box{{9}, {99}, {1}},
             Box{{3}, {99}, {7}});
    EXPECT_EQ(look(), "01000+") << "there is no ninth box, and no seventh award";
    // Box 5 is the player's own with award 2: the last digit becomes 2, and the sign turns to -
    // because he has had his one box. Box 2 of player 99 stays as it was, so a message adds to
    // what is known.
    game.say(SC_LegionDungeonInitTollgate, 12, 1, Box{{5}, {DataPool::m_UserData->m_iUserId}, {2}});
    EXPECT_EQ(look(), "01002-");
    dungeon.f_InitTollgates(1, {});
    EXPECT_EQ(look(), "01002-") << "until the server has told them anew";
    // A new day empties the boxes and makes the life of the tollgates unknown again, without any
    // message from the server.
    startNextDay();
    EXPECT_EQ(look(), "00000+");
    EXPECT_FALSE(dungeon.f_GetHp(1)) << "nobody knows whom the guild meets today";
}

TEST_F(GuildPoolsTest, ABattleIsForThoseWhoSignedUpBefore) {
    const auto& battle = *DataPool::m_LegionBattlePool;
    const auto time = [](const DateTime& date) { return static_cast<int>(BaseTools::DateTime2time_t(date)); };
    const DateTime kNever;
    const struct {
        DateTime now, signedUp;
        int day;  // of the battle; the 1st is a Sunday
        bool isOn;
    } cases[] = {{{2026, 3, 3, 10}, kNever, 4, false},
                 {{2026, 3, 7, 10}, kNever, 8, false},
                 {{2026, 3, 6, 23, 56}, {2026, 3, 6, 9}, 8, false},
                 {{2026, 3, 2, 11}, kNever, 2, false},
                 {{2026, 3, 2, 12, 0, 1}, kNever, 4, false},
                 {{2026, 3, 2, 15}, {2026, 3, 1, 20}, 2, true},
                 {{2026, 3, 2, 15}, {2026, 3, 2, 13}, 4, false}};
    // Monday the 2nd shows the rule. At 11:00 he can still sign up, so today's battle is the one
    // shown. A second after noon it is too late, and Wednesday the 4th is next. At 15:00 he is in
    // the battle if he signed up on Sunday, but having signed up at 13:00 he has to wait for the
    // 4th.
    for (const auto& [now, signedUp, day, isOn] : cases) {
        at(now);
        game.say(SC_LegionBattleInit,
                 LegionBattleInitMsg{{1}, {signedUp == kNever ? 0 : time(signedUp)}, {0}});
        EXPECT_EQ(battle.f_GetBattleTime().begin, time({2026, 3, day, 12})) << now.day << " " << now.hour;
        EXPECT_EQ(battle.f_IsInBattleTime(), isOn) << now.day << " " << now.hour;
    }
}

TEST_F(GuildPoolsTest, ACastleIsDefendedByThoseWhoBelongToIt) {
    auto& castle = DataPool::m_LegionBattlePool->m_SelfPoolDt;
    // In the second round the defender told in the first must be gone, as the player has changed
    // his guild. The gate is therefore checked for being empty before the new one is told.
    for (const int guild : {kGuild, kOther}) {
        belong(guild, eLegionPos_Member);
        game.say(SC_LegionBattleView, LegionBattleViewMsg{});
        EXPECT_TRUE(castle.f_GetGateNode(eGate_Inside).m_DefenderNodes.empty());
        relation.say(SC_LegionBattleDefenceList, 0, int{eGate_Inside}, 1, LegionBattleDefenderMsg{{9}, {0}});
        EXPECT_EQ(castle.f_GetGateNode(eGate_Inside).m_DefenderNodes.size(), 1U);
    }
}

TEST_F(GuildPoolsTest, RedPacketsThatHeCanTakeComeFirst) {
    auto& packets = *DataPool::m_LegionRedPacketPool;
    // Sends the same four packets with a different number of takings left. With none left the dot
    // goes out, though the packets haven't changed.
    const auto tell = [&](int left) {
        game.say(SC_LegionRedPacketInfo, 0, left, 4, RedPacketPoolDT{{1}, {Packet200}, {9}, {2}, {50}, {1}},
                 RedPacketPoolDT{{2}, {Packet200}, {9}, {5}, {200}, {0}},
                 RedPacketPoolDT{{3}, {Packet500}, {9}, {10}, {200}, {0}},
                 RedPacketPoolDT{{4}, {Packet200}, {9}, {10}, {90}, {0}});
        return reddot(EM_ReddotMsgType::LegionRedPacket);
    };
    EXPECT_EQ(tell(1), 1);
    std::string order;
    for (const auto* packet : packets.f_GetAll()) order += std::to_string(packet->iId);
    EXPECT_EQ(order, "3421");
    EXPECT_EQ(tell(0), 0);
    EXPECT_EQ(tell(1), 1);
    belong(kGuild, eLegionPos_Member);
    belong(0, eLegionPos_None);
    EXPECT_EQ(reddot(EM_ReddotMsgType::LegionRedPacket), 0) << "of a guild that isn't his any more";
}

TEST_F(GuildPoolsTest, RedPacketsStayUntilTheyAreToldAnew) {
    const auto& packets = *DataPool::m_LegionRedPacketPool;
    game.say(SC_LegionRedPacketInfo, 0, 1, 1, RedPacketPoolDT{{3}, {Packet500}, {9}, {0}, {0}, {0}});
    // News of a gift makes the client ask for the list again. The old list stays readable until
    // the new one arrives, and that one replaces it as a whole, so packet 3 goes and only 4 is
    // left.
    game.say(SC_LegionAwardRedPacket, u8{Packet200});  // somebody gives one while he reads the list
    game.hear(CS_LegionRedPacketInfo);
    EXPECT_EQ(packets.f_Count(), 1);
    game.say(SC_LegionRedPacketInfo, 0, 1, 1, RedPacketPoolDT{{4}, {Packet200}, {9}, {0}, {0}, {0}});
    EXPECT_EQ(packets.f_Count(), 1) << "the first one has expired meanwhile";
    EXPECT_TRUE(packets.f_GetForId(4));
}

TEST_F(GuildPoolsTest, EachGuildHasADungeonOfItsOwn) {
    belong(kGuild, eLegionPos_Member);
    game.say(SC_LegionDungeonInitFiniChapter, 3, 2, 0, 0);
    EXPECT_EQ(reddot(EM_ReddotMsgType::LegionChapetAward), 1);
    // The chapter that still had an award belonged to the guild he has left, so its dot must not
    // be lit in the next one.
    belong(0, eLegionPos_None);
    belong(kOther, eLegionPos_Chief);
    EXPECT_EQ(reddot(EM_ReddotMsgType::LegionChapetAward), 0);
}

TEST_F(GuildPoolsTest, AnExpiredRedPacketGoes) {
    auto& packets = *DataPool::m_LegionRedPacketPool;
    game.say(SC_LegionRedPacketInfo, 0, 1, 1, RedPacketPoolDT{{3}, {Packet500}, {9}, {10}, {200}, {0}});
    std::string heard;
    // Both outcomes are written into one text: the first callback adds the amount received, the
    // second the result of a failure.
    const auto take = [&] {
        packets.f_ReceiveRedPacket(3, {Callback<>([&] { heard += fmt::format("{} ", packets.m_GetSycee); }),
                                       Callback<int>([&](int result) { heard += std::to_string(result); })});
        game.hear(CS_LegionReceiveRedPacket);
    };
    take();
    // The success is answered before the amount is told, yet the text begins with 25: the callback
    // has to wait for the second message, or it would read an old amount. The second attempt comes
    // too late, adds its result 50050 and removes the packet, and the dot with it.
    game.answer(CS_LegionReceiveRedPacket);
    game.say(SC_LegionReceiveRedPacket, std::int64_t{3}, std::int16_t{25});
    EXPECT_EQ(reddot(EM_ReddotMsgType::LegionRedPacket), 1);
    take();
    game.answer(CS_LegionReceiveRedPacket, eOR_OutOfTimeRange);
    EXPECT_EQ(heard, "25 50050");
    EXPECT_EQ(reddot(EM_ReddotMsgType::LegionRedPacket), 0);
}

TEST_F(GuildPoolsTest, WhoLeftWhileTheConnectionWasLostIsNoMember) {
    // Has the members asked for, tells exactly these ids as the whole list, and gives back how
    // many the pool then holds.
    const auto load = [&](auto... ids) {
        members.f_ExecuteAfterLegionMemInit();
        relation.hear(CR_LegionMemInit);
        relation.say(RC_LegionMemInit, 0, 0, kLoaded, static_cast<int>(sizeof...(ids)), std::int64_t{ids}...);
        relation.answer(CR_LegionMemInit);
        return members.f_GetMembers().size();
    };
    EXPECT_EQ(load(1, 2), 2U);
    relation.hangUp();
    relation.hear(CR_Login);
    // The new list replaces the old: member 1, who left unheard, is gone, and one is left of two.
    EXPECT_EQ(load(2), 1U);
}

TEST_F(GuildPoolsTest, WhoWasThrownOutWhileHeWasAwayReadsIt) {
    // The reverse of coming in while away: the device remembers guild 5, the server says none, and
    // the farewell waits to be shown.
    LocalDataTools::f_SetLocalData(EM_LocalDataType::Legion, kGuild);
    belong(0, eLegionPos_None);
    EXPECT_TRUE(DataPool::m_CelebrationPool->f_IsWaiting());
}

TEST_F(GuildPoolsTest, WhoWasThrownOutWhileTheConnectionWasLostLearnsIt) {
    belong(kGuild, eLegionPos_Member);
    game.hangUp();
    game.hear(CS_UserLogin);
    // Entering the game again must make the client ask for its membership, since a message sent
    // during the break never reached it.
    uiMessages().f_Broadcast(UIMessageDef::UI_STARTGAME);
    game.expect(CS_UserLegionInit);
}

TEST_F(GuildPoolsTest, WhoQuitsIsToldSoEvenWhenTheAnswerIsLost) {
    std::vector<EM_LegionWarnType> told;
    uiMessages().f_AddListener(
        UIMessageDef::UI_LEGION_WARN_SHOW,
        {this, [&](const Value& why) { told.push_back(why.valueOr(EM_LegionWarnType{})); }});
    // The answer is lost with the connection, so the client can't know whether the server has
    // carried out the wish and must keep it in mind.
    const auto quit = [&] {
        belong(kGuild, eLegionPos_Member);
        members.f_LegionQuit({});
        game.hear(CS_LegionQuit);
        game.answer(CS_LegionQuit, OR_Error_Disconnect);
    };
    const auto leave = [&] { belong(0, eLegionPos_None); };
    quit();
    leave();
    quit();
    // Being told that he still belongs to the guild settles the lost wish: it wasn't carried out.
    // What ends his membership later is then no longer his own doing, and is told as Dissolve
    // instead of Quit.
    belong(kGuild, eLegionPos_Member);  // the server never heard it
    leave();
    using enum EM_LegionWarnType;
    EXPECT_EQ(told, (std::vector{Quit, Dissolve}));

    belong(kGuild, eLegionPos_Chief);
    // Here the request is still on its way when his membership is told again, so that message
    // proves nothing and the wish must be kept. The answer then confirms it, and the end is told
    // as his own dissolution.
    members.f_LegionDissolve({});
    belong(kGuild, eLegionPos_Chief);  // which says nothing about it
    game.answer(CS_LegionDissolve);
    leave();
    EXPECT_EQ(told.back(), OwnDissolution);
}

TEST_F(GuildPoolsTest, ASkillOfTheGuildBringsExperience) {
    struct Level {
        u8 skill, level;
    };
    use(tables::m_LegionSkillSC, "1@,9@,1@,0@,@,31@,1500");
    EXPECT_EQ(FormulaTools::f_Exp2AddExp(99), 0);
    // Until the level of the skill is told there is no bonus, even though the table has it. At
    // level 1, 99 experience brings 14 more.
    game.say(SC_LegionSkillLv, 1, Level{{9}, {1}});
    EXPECT_EQ(FormulaTools::f_Exp2AddExp(99), 14);
    // The bonus is worked out for one fight and then multiplied: three fights give 3 × 99 = 297
    // and 3 × 14 = 42.
    EXPECT_TRUE(FormulaTools::f_GetExpText(99, 3).starts_with("297 [good]+42")) << "14 for each fight";
}
}  // namespace
