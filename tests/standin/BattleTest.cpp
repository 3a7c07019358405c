/*
 * Sends battle requests straight to the realm and checks the answer code, what the player pays and
 * the news he is sent. It covers what makes a lineup stronger, the order and daily limits of the
 * tollgates, sweeping, boxes, the dream and the dungeon of the day. Time passes only when a test
 * moves the realm's clock. News piles up until takeNews fetches it, so tests empty it before the
 * request they want to look at.
 */
#include "battle/BattleDataPool.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonPool.h"
#include "standin/Battle.h"
#include "standin/RealmFixture.h"

namespace {
using BattleTest = RealmFixture;

// The sum over those who are lined up; an empty lineup gives 0.
int powerOf(const Lineup& lineup) {
    int power = 0;
    for (const auto& fighter : lineup) power += fighter.property.f_GetBattlePower();
    return power;
}

TEST_F(BattleTest, WhatMakesHeroesStrongerCounts) {
    auto& player = makeRole("minh");
    int before = powerOf(lineupOf(player));
    EXPECT_GT(before, 0);
    // Each call compares with the one before and keeps the new value, so every step must add
    // something on top of the earlier ones.
    const auto grows = [&](const char* by) {
        const int now = powerOf(lineupOf(player));
        EXPECT_GT(now, std::exchange(before, now)) << by;
    };
    player.hero().m_iLv = 10;
    grows("level");
    player.hero().m_iLvAwaken = 20;
    grows("awakening");
    player.give(EM_ResourceType::Equip, 3040, 1);
    EXPECT_EQ(ask(player, CS_FormationChangeEquip, u8{0}, player[kEquips].begin()->iId, u8{1}), OR_Succeed);
    grows("equipment");

    ClothArrayData::Order order = player[kOrder];
    // Swapping places 0 and 4 moves the first fighter, so the lineup must now begin with one who
    // stands at place 4.
    std::swap(order[0], order[4]);
    EXPECT_EQ(ask(player, CS_FightPos, order), OR_Succeed);
    EXPECT_EQ(lineupOf(player).front().place, 4);
}

TEST_F(BattleTest, TollgatesAreFoughtInTheirOrder) {
    auto& player = makeRole("minh");
    const int energy = player.money(eUserAttr_Energy), cost = 5;
    // 102 stays closed until 101 is passed, as the same request further down shows.
    EXPECT_EQ(ask(player, CS_DungeonChallenge, 102), eOR_LevelLimit);
    player.takeNews();
    EXPECT_EQ(ask(player, CS_DungeonChallenge, 101), OR_Succeed);
    EXPECT_EQ(player.money(eUserAttr_Energy), energy - cost);
    std::map<int, std::string> news;
    // One entry for each command: if a command comes twice, the later body replaces the earlier
    // one.
    for (const auto& [command, body] : player.takeNews()) news[command] = body.f_GetBuf();
    EXPECT_TRUE(news.contains(SC_FightRet));
    EXPECT_EQ(ReadBuf(news[SC_DungeonFinish]).f_ReadObj<DungeonFinishMsg>().starNum, 3);
    EXPECT_EQ(ReadBuf(news[SC_DungeonChapter]).f_ReadList<DungeonPoolDT>()[0].mTollgatePassNum, 1);
    EXPECT_EQ(ask(player, CS_DungeonChallenge, 102), OR_Succeed);

    // Enough energy for the fights to come, so that the daily limit is what stops him. One fight
    // is done and nine more make ten; the next is refused.
    player.give(EM_ResourceType::Money, eUserAttr_Energy, 1000);
    for (int fights = 1; fights < 10; ++fights) EXPECT_EQ(ask(player, CS_DungeonChallenge, 101), OR_Succeed);
    EXPECT_EQ(ask(player, CS_DungeonChallenge, 101), eOR_TimesLimit);
    realm->ahead += 86400;
    EXPECT_EQ(ask(player, CS_DungeonChallenge, 101), OR_Succeed) << "a new day";
}

TEST_F(BattleTest, WhatIsMasteredCanBeSweptAsOftenAsFought) {
    constexpr int kMastered = 101, kTwoStars = 102, kDream = 65535, kCost = 5;
    // At level 42 a role begins with tollgates already passed, 101 with full stars and 102 with
    // fewer, so both cases can be tried at once.
    realm->startLevel = 42;
    auto& player = makeRole("minh");
    for (const int id : {kTwoStars, 410}) EXPECT_EQ(ask(player, CS_DungeonSweep, id, 1), eOR_LevelLimit);
    // Five sweeps are the most one request may ask for; the loop below uses exactly five.
    EXPECT_EQ(ask(player, CS_DungeonSweep, kMastered, 6), eOR_ParamErr);
    EXPECT_EQ(ask(player, CS_DungeonChallenge, kDream), OR_Succeed);
    EXPECT_EQ(ask(player, CS_DungeonSweep, kDream, 1), eOR_ParamErr);

    const int energy = player.money(eUserAttr_Energy), sycee = player.money(eUserAttr_Sycee);
    // Resetting is refused while none of the day's fights are used up.
    EXPECT_EQ(ask(player, CS_DungeonReset, kMastered), eOR_ParamErr) << "it would bring nothing";
    player.takeNews();
    for (int sweeps = 0; sweeps < 2; ++sweeps)
        EXPECT_EQ(ask(player, CS_DungeonSweep, kMastered, 5), OR_Succeed);
    // Each sweep sends its own award: two requests of five give 10, at a cost of 50 energy.
    EXPECT_EQ(std::ranges::count(player.takeNews(), SC_RandAward, &Player::News::command), 10);
    EXPECT_EQ(player.money(eUserAttr_Energy), energy - 10 * kCost);
    EXPECT_EQ(ask(player, CS_DungeonSweep, kMastered, 1), eOR_TimesLimit);
    // For 50 sycee the used-up fights are given back, and the sweep that was refused a moment ago
    // succeeds.
    EXPECT_EQ(ask(player, CS_DungeonReset, kMastered), OR_Succeed);
    EXPECT_EQ(player.money(eUserAttr_Sycee), sycee - 50);
    EXPECT_EQ(ask(player, CS_DungeonSweep, kMastered, 1), OR_Succeed);

    player.give(EM_ResourceType::Money, eUserAttr_Energy, 1000);
    constexpr int kGeneral = 200101, kFourth = 200102;
    // Three different generals use up one common limit, so a fourth is refused although he has not
    // been fought. Resetting one of them makes room again.
    for (const int id : {kGeneral, 200103, 200201})
        EXPECT_EQ(ask(player, CS_DungeonSweep, id, 1), OR_Succeed);
    EXPECT_EQ(ask(player, CS_DungeonChallenge, kFourth), eOR_TimesLimit) << "three a day, whoever they are";
    EXPECT_EQ(ask(player, CS_DungeonReset, kGeneral), OR_Succeed);
    EXPECT_EQ(ask(player, CS_DungeonSweep, kGeneral, 1), OR_Succeed);
}

TEST_F(BattleTest, ABoxIsOpenedOnce) {
    realm->startLevel = 42;
    auto& player = makeRole("minh");
    EXPECT_EQ(ask(player, CS_DungeonChapterBox, 1, 0), OR_Succeed);
    EXPECT_EQ(ask(player, CS_DungeonChapterBox, 1, 0), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_DungeonTollgateBox, 103), OR_Succeed);
    EXPECT_EQ(ask(player, CS_DungeonTollgateBox, 103), eOR_NotAllowBuyCond);
    // Takes the boxes that are left in one go, so the second call finds none and is refused like a
    // box opened twice.
    EXPECT_EQ(ask(player, CS_DungeonBoxOneKeyGet, 1), OR_Succeed);
    EXPECT_EQ(ask(player, CS_DungeonBoxOneKeyGet, 1), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_DungeonChapterBox, 2, 0), eOR_NotAllowBuyCond);
}

TEST_F(BattleTest, TheDreamIsAlwaysWonAndBringsNothing) {
    constexpr int kDream = 65535, kFirstTask = 2001;
    // Sixty roles, with the two kinds taking turns, because one lucky fight would not show that
    // the dream is won every time.
    for (int i = 0; i < 60; ++i) {
        auto& player = realm->join(std::to_string(i));
        player.makeRole(i % 2, std::to_string(i));
        player.enter();
        player.takeNews();
        const int energy = player.money(eUserAttr_Energy);
        ASSERT_EQ(ask(player, CS_DungeonChallenge, kDream), OR_Succeed);
        std::map<int, std::string> news;
        for (const auto& [command, body] : player.takeNews()) news[command] = body.f_GetBuf();
        EXPECT_EQ(ReadBuf(news[SC_DungeonFinish]).f_ReadObj<DungeonFinishMsg>().starNum, 3);
        // Neither an award nor progress in a chapter may be sent, and the energy must be the same
        // as before.
        EXPECT_FALSE(news.contains(SC_RandAward) || news.contains(SC_DungeonChapter));
        EXPECT_EQ(player.money(eUserAttr_Energy), energy);
        EXPECT_EQ(ask(player, CS_DungeonChallenge, kDream), OR_Succeed) << "for who has left it";
        EXPECT_EQ(ask(player, CS_TaskMainInit, kFirstTask), OR_Succeed);
        const auto [task, passed, awards] = told<std::array<i32, 3>>(player, SC_TaskMainInit);
        // The second number counts the tollgates passed for the task, and the two dreams must not
        // have added to it.
        EXPECT_EQ(passed, 0) << "tollgates";
    }
}

TEST_F(BattleTest, ADungeonOfTheDayIsPassedOnce) {
    auto& player = makeRole("minh");
    EXPECT_EQ(ask(player, CS_DailyPveFight, 101), eOR_LevelLimit);
    player.hero().m_iLv = 60;
    player.commit();
    int fights = 0;
    // Seven days in a row meet each weekday once, so the result does not depend on the day the
    // realm starts with.
    for (int day = 0; day < 7; ++day, realm->ahead += 86400) {
        const bool isOpen = ask(player, CS_DailyPveFight, 101) == OR_Succeed;
        // The second try tells the two refusals apart: on an open day the fight is used up, on the
        // others the dungeon is closed. Three days of the week are open.
        EXPECT_EQ(ask(player, CS_DailyPveFight, 101), isOpen ? eOR_TimesLimit : eOR_LevelLimit);
        fights += isOpen;
    }
    EXPECT_EQ(fights, 3);
}

}  // namespace
