/*
 * Checks that a query is answered by the server once a day, while its callers share a pending
 * answer or get the known one at once.
 */
#include "core/PoolFixture.h"
#include "core/data/DailyQuery.h"

constexpr int CS_QueryMonthCard = 11901;

TEST_F(PoolFixture, TheServerIsAskedOnceADay) {
    game.say(SC_RoleEnterGame, 0);
    std::string heard;
    const SocketCallbackDT callbacks{{this, [&] { heard += '+'; }}, {this, [&](int) { heard += '-'; }}};
    DailyQuery query(CS_QueryMonthCard);

    query(callbacks);
    query(callbacks);
    game.hear(CS_QueryMonthCard);
    game.answer(CS_QueryMonthCard, eOR_LevelLimit);
    EXPECT_EQ(heard, "--") << "a refusal is no answer for the day";

    query();
    // The call without callbacks has sent the request already. This one joins it, so a single +
    // comes.
    query(callbacks);
    game.hear(CS_QueryMonthCard);
    game.answer(CS_QueryMonthCard);
    EXPECT_EQ(heard, "--+");
    query(callbacks);
    EXPECT_EQ(heard, "--++");

    game.serverTime += 24 * 60 * 60;
    game.say(PING_Reps, game.serverTime);
    query(callbacks);
    EXPECT_EQ(heard, "--++") << "nobody knows yet how the new day is";
    game.hear(CS_QueryMonthCard);
    // One was refused, one answered and one is for the new day. Callers who joined a pending
    // request sent none.
    EXPECT_EQ(game.timesHeard(CS_QueryMonthCard), 3);
    query.f_Answered();
    EXPECT_EQ(heard, "--+++");
    EXPECT_TRUE(query.f_IsAnswered()) << "though nobody has been told yet that a day begins";
}
