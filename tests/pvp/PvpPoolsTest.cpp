/*
 * Plays the server to the pools behind the arena, the rankings and the battles, and checks what
 * they keep and when they ask. A test fills tables, tells the client something with `say`, waits
 * for its request with `hear` or `expect`, then answers it or cuts the line. Pools and runtime
 * values are static, so what was told earlier in a test still holds for what follows, and the
 * order of the messages is part of what is checked.
 */
#include "core/PoolFixture.h"
#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "pvp/ArenaPool.h"
#include "pvp/CardBattlePool.h"
#include "pvp/CrossServerBattlePool.h"
#include "pvp/RankListPool.h"
#include "shop/CurrencyShop.h"
#include "social/GeneralPlayerPool.h"
#include "tables/GeneralTables.h"
#include "tables/PvpTables.h"

namespace {
struct PvpPoolsTest : RelationFixture {
    // Makes a player known as "P" and his number. The ranking test needs this, as rows of players
    // whom nobody has met aren't listed.
    void meet(std::int64_t id) {
        relation.say(RC_UserView, PlayerViewMsg{{id}, {{0}, {1}, {0}, {0}, fmt::format("P{}", id)}});
    }
    // Notes the answers.
    SocketCallbackDT note(std::string& answers) {
        // Both callbacks write into the caller's string, which has to outlive the request. The
        // code of a failure is dropped, so "+++-" tells just the order of the outcomes.
        return {{this, [&] { answers += "+"; }}, {this, [&](int) { answers += "-"; }}};
    }
};

TEST_F(PvpPoolsTest, ABetterRankPays) {
    use(tables::m_ArenaRankAwardSC, "1@,1@,1|2@,2@,2|3@,3@,3|4@,4@,10|5@,11@,500");
    use(tables::m_ArenaMatchSC, "1@,1@,10@,0@,50|2@,11@,100@,0@,20|3@,101@,1000@,0@,5");
    auto& arena = *DataPool::m_ArenaPool;
    // The target is the last rank of the next better award row: 7 lies in 4 to 10, so he aims for
    // 3. The first has nothing better than 1, and whoever has no rank or stands behind 500 aims
    // for 500.
    const struct { int rank, target; } targets[] = {{7, 3}, {2, 1}, {1, 1}, {0, 500}, {900, 500}};
    for (const auto& [rank, target] : targets) {
        game.say(SC_Arena, ArenaMsg{{1}, {rank}, {20}, {1}});
        EXPECT_EQ(arena.m_iTargetRank(), target) << rank;
    }
    // By its number alone, 401 would lie in the row from 11 to 500 and aim for 10. The leading 0
    // of the message outweighs that.
    game.say(SC_Arena, ArenaMsg{{0}, {401}, {0}, {0}});
    EXPECT_EQ(arena.m_iTargetRank(), 500) << "he has no rank yet, only a place behind the last";
    // Each place gained pays by the row that it lies in. Reaching 8 after passing 5 gains the
    // places 8 to 12: three at 50 and two at 20 make 190. Reaching 900 after passing 200 pays for
    // 900 to 1000 alone, 101 places at 5, because the table ends there.
    const struct {
        int rank, passed, sycee;
    } cases[] = {{8, 5, 190}, {20, 5, 100}, {900, 200, 505}, {8, 0, 0}, {2000, 5, 0}, {0, 5, 0}};
    for (const auto& [rank, passed, sycee] : cases)
        EXPECT_EQ(f_GetRankBreakSycee(rank, passed), sycee) << rank;

    game.say(SC_Arena, ArenaMsg{{1}, {8}, {8}, {1}});
    for (const bool isPaid : {true, false}) {
        game.say(SC_ArenaRet, ArenaRetMsg{{1}, {13}, {8}, {5}, {}, "P2"});
        // The same result comes twice, and just the first may leave something here. Emptying the
        // field while reading it lets the second round see whether it was filled anew.
        EXPECT_EQ(std::exchange(arena.mBreakRankInfo, {}).has_value(), isPaid);
    }

    game.say(SC_Arena, ArenaMsg{{1}, {900}, {20}, {1}});
    EXPECT_TRUE(f_CheckOpen(4, 20).isOpen);
    // The limit is held against the 20 that the message has in third place, not against the rank
    // of 900: 20 is met, 19 isn't.
    EXPECT_FALSE(f_CheckOpen(4, 19).isOpen);
    game.say(SC_Arena, ArenaMsg{{0}, {0}, {0}, {0}});
    EXPECT_TRUE(f_CheckOpen(4, 20).isOpen) << "he has never fought there";
}

TEST_F(PvpPoolsTest, AFightThatNeverReachedTheServerTurnsNoCards) {
    auto& arena = *DataPool::m_ArenaPool;
    const auto fight = [&] {
        arena.f_ArenaChallenge({{8}, {20}}, false, {});
        game.hear(CS_ArenaChallenge);
    };
    game.say(SC_Arena, ArenaMsg{{1}, {30}, {30}, {3}});
    fight();
    game.hangUp();
    app.advance(5);
    game.hear(CS_UserLogin);
    // The state is the same as before the line was cut, still with a 3 at its end. If the pool
    // went on waiting for the first fight, the 4 that comes later could pass for its result.
    game.say(SC_Arena, ArenaMsg{{1}, {30}, {30}, {3}});
    fight();
    game.say(SC_Arena, ArenaMsg{{1}, {20}, {20}, {4}});
    game.answer(CS_ArenaChallenge);
    // A request that is sent with some delay would show up in this time. Counting right after the
    // answer could miss it.
    app.advance(2);
    EXPECT_EQ(game.timesHeard(CS_ArenaChooseAward), 0) << "he turns those of the next one himself";
}

TEST_F(PvpPoolsTest, ALongResultOfTheArenaComesInParts) {
    auto& arena = *DataPool::m_ArenaPool;
    const auto fight = [&](std::initializer_list<int> parts) {
        std::string heard;
        const Callback<> done(this, [&] {
            // A count and a colon head what each call notes, so being told after every part,
            // instead of once at the end, would show as several colons.
            heard += fmt::format("{}:", arena.m_SweepRet().ChallengeTimes);
            for (const auto& award : arena.m_SweepRet().RewardList)
                heard += std::to_string(award.mResourceNum);
        });
        arena.f_ArenaSweep(30, 9, true, {done, nullptr});
        game.hear(CS_ArenaSweep);
        // The award in a part has the part's own number as its amount, so the digits tell which
        // parts were kept and in which order.
        for (int i = 0; const int part : parts)
            game.say(SC_ArenaSweepRet, part, 2, 9, 1, ResourceAwardMsg{{1}, {8}, {++i}});
        return heard;
    };
    EXPECT_EQ(fight({1, 2, 2, 4}), "9:1234");
    // A 5 is a whole result by itself. Were the awards of the sweep before still there, this would
    // read "9:12341".
    EXPECT_EQ(fight({5}), "9:1");
}

TEST_F(PvpPoolsTest, ARankingIsToldAsFarAsItIsRead) {
    struct Row {
        i64 userId;
        i16 rank;
        i32 praise;
    };
    auto& ranks = *DataPool::m_RankListPool;
    std::string answers;
    const auto ask = [&](bool first) {
        ranks.f_ExecuteAfterRankList(RankListType::Power, first, note(answers));
    };
    const auto tell = [&](int from, int to) {
        for (int id = from; id <= to; ++id)
            relation.say(RC_RankerUserPower, 0, 0, 0, 1, Row{{id}, {static_cast<std::int16_t>(id)}, {id}});
        relation.answer(CS_RankerUserPower);
    };
    for (int id = 1; id <= 15; ++id) meet(id);
    at({2026, 3, 2, 10, 5});
    ask(true);
    // Asked while the first page is still on its way, this sends no request of its own but waits
    // for the same answer: one request, two pluses.
    ask(true);
    game.expect(CS_RankerUserPower, std::uint8_t{0});
    tell(1, 10);
    EXPECT_EQ(answers, "++");
    ask(true);
    EXPECT_EQ(answers, "+++");
    ask(false);
    game.expect(CS_RankerUserPower, std::uint8_t{1});
    // A page that failed doesn't count as read, so the next question has to ask for page 1 again
    // and not for page 2.
    relation.answer(CS_RankerUserPower, eOR_HponeNoErr);
    EXPECT_EQ(answers, "+++-");
    ask(false);
    game.expect(CS_RankerUserPower, std::uint8_t{1});
    tell(10, 16);
    // This refers to the pool's own list and is no copy: the last check of the test reads it again
    // after the hour has changed.
    const auto& rows = ranks.f_GetRankList(RankListType::Power);
    EXPECT_EQ(rows.size(), 15U) << "10 is there already, 16 isn't known";
    ask(false);
    EXPECT_EQ(answers, "+++-++") << "there are no more";
    // Page 0, page 1 in vain and page 1 again. The other questions were answered from what was
    // there.
    EXPECT_EQ(game.timesHeard(CS_RankerUserPower), 3);

    // By 11:00 the list from 10:05 is out of date. Though he asks for more and not for the
    // beginning, it is emptied and read from page 0.
    at({2026, 3, 2, 11});
    ask(false);
    game.expect(CS_RankerUserPower, std::uint8_t{0});
    EXPECT_TRUE(rows.empty());
}

TEST_F(PvpPoolsTest, AGuildMayHaveTheNumberOfThePlayer) {
    constexpr std::int64_t kBoth = 7, kChief = 8;
    // Players and guilds are numbered apart. With 7 for both, looking for his own row by his user
    // id would find the guild's.
    DataPool::m_UserData->m_iUserId = kBoth;
    LegionPowerInfoMsg guild{};
    guild.legionId = kBoth;
    guild.chiefId = kChief;
    guild.chiefName = "Lan";
    relation.say(RC_LegionPowerInfo, guild);
    relation.say(RC_RankerLegionPower, 0, 0, 1, i64{kBoth}, i16{3});
    auto& ranks = *DataPool::m_RankListPool;
    EXPECT_EQ(ranks.f_GetRankList(RankListType::Legion).size(), 1U);
    EXPECT_FALSE(ranks.f_GetSelfPoolDt(RankListType::Legion)) << "it isn't his";
    // Nothing but the message about the guild has named 8, so the name of its chief must have been
    // passed on from there.
    EXPECT_EQ(DataPool::m_GeneralPlayerPool->f_GetName(kChief), "Lan");
}

TEST_F(PvpPoolsTest, OfFiveThousandRowsNoPageIsAskedForTwice) {
    constexpr int kPages = 500, kRows = 10;
    std::vector<int> asked;
    SocketCallbackDT answer;
    PagedList<int> ranking(
        kPages, [](int, int, bool) { return false; },
        [&](int page, SocketCallbackDT callbacks) {
            asked.push_back(page);
            answer = std::move(callbacks);
        });
    for (int page = 0; page < kPages; ++page) {
        // Three touches before the answer may send one request, so 1500 calls make 500. Only the
        // first page is asked for as the beginning.
        for (int touch = 0; touch < 3; ++touch) ranking(!page, {});
        // The last one of each page was overtaken meanwhile, and begins the next one.
        for (int row = 0; row < kRows; ++row) ranking.f_Save(page * (kRows - 1) + row, std::identity());
        answer.m_zqCallbackSuc();
    }
    ranking(false, {});
    // Page 0 saves 0 to 9 and page 1 saves 9 to 18, so a page after the first adds nine new rows:
    // 500 * 9 + 1 = 4501.
    EXPECT_EQ(ranking.rows.size(), std::size_t{kPages * (kRows - 1) + 1});
    EXPECT_EQ(asked.size(), std::size_t{kPages});
    // Finds the first page that isn't greater than the one before it. Finding none means that the
    // numbers only rise, so none came twice.
    EXPECT_EQ(std::ranges::adjacent_find(asked, std::greater_equal()), asked.end());
}

TEST_F(PvpPoolsTest, AFightAgainstAnotherServerIsAnsweredOnce) {
    use(tables::m_CrossServerBattleZoneSC, "1@,Đồng@,0@,10@,100@,30@,5|2@,Bạc@,10@,0@,1000@,300@,50");
    DataPool::f_InitPool();
    auto& battle = *DataPool::m_CrossServerBattlePool;
    const auto tell = [&](int zone, int wins) {
        game.say(
            SC_CrossBattleInfor,
            CrossBattleInfoMsg{
                {static_cast<std::uint8_t>(zone)}, {1}, {0}, {3}, {0}, {static_cast<std::uint8_t>(wins)}});
    };
    // `accepted` answers the request itself, while `held` and `result` come in a later message.
    // Either code can refuse the fight, and the caller is told once in both cases.
    const auto fight = [&](int accepted, int held, std::uint8_t result) {
        std::string answers;
        battle.f_MatchBattle(note(answers));
        game.hear(CS_CrossBattle);
        game.answer(CS_CrossBattle, accepted);
        if (!accepted) {
            EXPECT_TRUE(RuntimeValues::m_isFightAsked) << "no page may tell yet how it ends";
            game.say(SC_CrossBattleResult, held, result);
        }
        EXPECT_FALSE(RuntimeValues::m_isFightAsked);
        return answers;
    };
    tell(1, 2);
    EXPECT_EQ(fight(OR_Succeed, OR_Succeed, 1), "+");
    EXPECT_EQ(RuntimeValues::m_CurBattleConfig.m_eBattleType, eFight_CrossServerBattle);
    tell(2, 3);
    // The 100 for a win in zone 1, and 5 for each of the two wins before it. Zone 2 would have
    // given 1100.
    EXPECT_EQ(battle.ResultScore(), 110) << "he was in the lower zone when he fought";
    tell(2, 12);
    // Of the 11 wins before this one ten count: 1000 + 10 * 50.
    EXPECT_EQ(battle.ResultScore(), 1500) << "no more than ten wins in a row count";
    EXPECT_EQ(fight(OR_Succeed, OR_Succeed, 0), "+");
    // A lost fight brings the fixed 300 of the second row, and nothing for the wins told before.
    EXPECT_EQ(battle.ResultScore(), 300);
    EXPECT_EQ(fight(OR_Succeed, 62005, 0), "-");
    EXPECT_EQ(fight(62005, 0, 0), "-");
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_Patrol, 0, 0, 0);
    game.say(SC_CrossBattleResult, int{OR_Succeed}, u8{1});
    EXPECT_EQ(RuntimeValues::m_CurBattleConfig.m_eBattleType, eFight_Patrol) << "that one came too late";
}

TEST_F(PvpPoolsTest, TheCardBattleHasItsHours) {
    using enum CardBattleState;
    use(tables::m_GameParamSC, "76@,2@,4@,6@,-1|96@,0@,3");
    // Days are counted by the calendar: on 3 March at 10:00 just 35 hours have passed, and it is
    // the third day all the same.
    GameTools::OpenSeverTime = static_cast<int>(BaseTools::DateTime2time_t({2026, 3, 1, 23}));
    const auto& battle = *DataPool::m_CardBattlePool;
    // On Thursday, 5 March, both ends of each span are tried: entry lasts from 9:00:00 through
    // 17:55:00, and the battle from 18:00:00 to the last second of the day. On Friday there is
    // none.
    const struct {
        DateTime time;
        CardBattleState state;
    } cases[] = {{{2026, 3, 3, 10}, Invalid},  // a Tuesday, the third day of the server
                 {{2026, 3, 5, 8, 59, 59}, Invalid}, {{2026, 3, 5, 9}, InApply},
                 {{2026, 3, 5, 17, 55}, InApply},    {{2026, 3, 5, 17, 55, 1}, BetweenApplyBattle},
                 {{2026, 3, 5, 18}, InBattle},       {{2026, 3, 5, 23, 59, 59}, InBattle},
                 {{2026, 3, 6, 10}, Invalid}};
    for (const auto& [time, state] : cases) {
        at(time);
        EXPECT_EQ(battle.f_GetState(), state) << time.day << " " << time.hour;
    }
    // This is static and no part of a pool, so it would stay set for the tests that run after this
    // one.
    GameTools::OpenSeverTime = 0;
}
}  // namespace
