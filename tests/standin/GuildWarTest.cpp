/*
 * Sends requests to a realm as one of two players and checks the result codes, what is pushed back
 * and the money that moves. The constructor makes both players, at sets the realm's clock, and
 * hpAt reads a tollgate. Where a test looks for an answer among the news, it usually empties them
 * with takeNews first, so that told doesn't find an older one. Steps within a test depend on their
 * order, as fights used up, boxes opened and the hour set before decide what the next request
 * returns.
 */
#include "engine/WallClock.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionBattlePool.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionRedPacketPool.h"
#include "standin/Guild.h"
#include "standin/RealmFixture.h"
#include "standin/Rivals.h"

// What the members of a guild do against others: its dungeon and its battles. And what they give each other.
namespace {
struct GuildWarTest : RealmFixture {
    static constexpr std::uint8_t kFirst = 1, kThird = 3;  // tollgates
    Player* player = nullptr;
    Player* friendOfHis = nullptr;

    GuildWarTest() {
        at({2026, 3, 3, 11});  // a Tuesday
        // Stands before makeRole, so that both players are made with this level.
        realm->startLevel = 36;
        player = &makeRole("minh");
        friendOfHis = &makeRole("lan");
    }
    void at(const DateTime& time) {
        // ahead is the distance in seconds from the wall clock to the wanted time, so a later call
        // replaces an earlier one instead of adding to it. The realm's time runs on from there.
        realm->ahead = static_cast<int>(BaseTools::DateTime2time_t(time) - WallClock::time());
    }
    // Camps count from one and the vector from zero, so camp 3 is read at index 2. A camp the
    // chapter doesn't have makes at() throw.
    std::int64_t hpAt(std::uint8_t chapter, int camp) {
        player->takeNews();
        EXPECT_EQ(ask(*player, CS_LegionDungeonInitChapter, chapter), OR_Succeed);
        return told<LegionChapterPoolDT>(*player, SC_LegionDungeonInitChapter)
            .mTollgates.at(static_cast<std::size_t>(camp - 1))
            .mHp;
    }
    int sycee(Player& whose) { return whose.money(eUserAttr_Sycee); }
};

TEST_F(GuildWarTest, MembersWearDownATollgateTogetherUntilMidnight) {
    const std::int64_t full = hpAt(3, kThird);
    const int contribution = player->money(eUserAttr_LegionContribution);
    // Five fights are free on this day. The sixth is refused although the tollgate still stands,
    // as hpAt shows right after.
    for (int fight = 0; fight < 5; ++fight)
        ASSERT_EQ(ask(*player, CS_LegionDungeonChallenge, kThird), OR_Succeed);
    EXPECT_EQ(ask(*player, CS_LegionDungeonChallenge, kThird), eOR_TimesLimit);
    const std::int64_t left = hpAt(3, kThird);
    EXPECT_LT(left, full);
    // Five fights bring at least 35 each, 175 together. A fight may bring more, hence no exact
    // sum.
    EXPECT_GE(player->money(eUserAttr_LegionContribution), contribution + 5 * 35);
    // The friend has his own count of fights but hits the same tollgate, so its health falls below
    // what the player left.
    EXPECT_EQ(ask(*friendOfHis, CS_LegionDungeonChallenge, kThird), OR_Succeed);
    EXPECT_LT(hpAt(3, kThird), left);

    const int money = sycee(*player);
    // The two added fights have rising prices, 50 and then 100, so 150 sycee go.
    EXPECT_EQ(ask(*player, CS_LegionDungeonTimes, std::uint8_t{2}), OR_Succeed);
    EXPECT_EQ(sycee(*player), money - 50 - 100);
    EXPECT_EQ(ask(*player, CS_LegionDungeonChallenge, std::uint8_t{4}), OR_Succeed);
    // One of the two bought fights is still unused here, so it is the late hour that forbids the
    // next one.
    at({2026, 3, 3, 22});
    EXPECT_EQ(ask(*player, CS_LegionDungeonChallenge, kThird), eOR_OutOfTimeRange);
    // On the next morning the damage done by both players is gone.
    at({2026, 3, 4, 9});
    EXPECT_EQ(hpAt(3, kThird), full);
}

TEST_F(GuildWarTest, EachMemberOpensOneBoxOfAFallenTollgate) {
    // The key is the chapter times ten plus the tollgate: 31 is the first of chapter 3, which has
    // fallen, and 33 the third, which stands.
    const auto open = [&](Player& who, int key, int box) {
        return ask(who, CS_LegionDungeonTollgateAward, key, static_cast<std::uint8_t>(box));
    };
    EXPECT_EQ(hpAt(3, kFirst), 0) << "others have been there";
    EXPECT_EQ(open(*player, 33, 1), eOR_NotAllowBuyCond) << "it stands";
    // Box 3 is taken before either player has opened one here. The refusal costs him nothing,
    // since box 1 still opens for him afterwards.
    EXPECT_EQ(open(*player, 31, 3), eOR_LegionTollgateBoxOpened);
    EXPECT_EQ(open(*player, 31, 99), eOR_ParamErr);
    EXPECT_EQ(open(*player, 31, 1), OR_Succeed);
    // The limit is one box for a member at a tollgate, while the boxes belong to the guild: the
    // friend finds box 1 taken although he has opened none.
    EXPECT_EQ(open(*player, 31, 2), eOR_TimesLimit);
    EXPECT_EQ(open(*friendOfHis, 31, 1), eOR_LegionTollgateBoxOpened);
    (*friendOfHis)[kGuildPlace].ioTime = realm->now() + 1;
    // ioTime now lies a second ahead of the realm's time, and that keeps the friend from box 2,
    // which the player failed to open.
    friendOfHis->commit();
    EXPECT_EQ(open(*friendOfHis, 31, 2), eOR_LegionTollgateBoxTimeErr);
}

TEST_F(GuildWarTest, AwardsOfPassedChaptersComeInTheirOrder) {
    const auto take = [&](std::uint8_t chapter) {
        return ask(*player, CS_LegionDungeonChapterAward, chapter);
    };
    // Chapter 2 is refused while the award of chapter 1 is waiting, and granted once that is
    // taken. Asking for chapter 1 twice gives the same code as asking too early.
    EXPECT_EQ(take(2), eOR_NotAllowBuyCond);
    EXPECT_EQ(take(1), OR_Succeed);
    EXPECT_EQ(take(1), eOR_NotAllowBuyCond);
    EXPECT_EQ(take(2), OR_Succeed);
    EXPECT_EQ(take(3), eOR_NotAllowBuyCond) << "it isn't passed";
    EXPECT_EQ(ask(*player, CS_LegionDungeonReset, std::uint8_t{1}), eOR_LegionRankLimit);
}

TEST_F(GuildWarTest, AGuildSignsUpFightsAndIsRewarded) {
    // Asks anew at each call, so the state belongs to the time set just before.
    const auto state = [&] {
        player->takeNews();
        EXPECT_EQ(ask(*player, CS_LegionBattleInit), OR_Succeed);
        return int{told<LegionBattleInitMsg>(*player, SC_LegionBattleInit).state};
    };
    // Places count from zero, so 6 is the last of the seven and 7 is already outside.
    const auto fight = [&](int place, int stars) {
        return ask(*player, CS_LegionBattleChallenge, int{eGate_LeftGate}, static_cast<std::uint8_t>(place),
                   static_cast<std::uint8_t>(stars));
    };
    // Signing up takes a rank the friend lacks. The player's is enough for this, though too low
    // for CS_LegionDungeonReset.
    EXPECT_EQ(ask(*friendOfHis, CS_LegionBattleApply), eOR_LegionRankLimit);
    EXPECT_EQ(ask(*player, CS_LegionBattleApply), OR_Succeed);
    EXPECT_EQ(ask(*player, CS_LegionBattleApply), eOR_TimesLimit);
    EXPECT_EQ(state(), eLegionBattle_NONE);
    EXPECT_EQ(fight(6, 1), eOR_OutOfTimeRange);

    // The sign-up of Tuesday leads to a battle on Wednesday: five seconds after noon the guilds
    // are being matched, a minute after noon they fight.
    at({2026, 3, 4, 12, 0, 5});
    EXPECT_EQ(state(), eLegionBattle_Matching);
    at({2026, 3, 4, 12, 1});
    // Has to come before the player's request, so that the message found with the friend is a new
    // one.
    friendOfHis->takeNews();
    EXPECT_EQ(state(), eLegionBattle_Fighting);
    EXPECT_EQ(told<LegionBattleInitMsg>(*friendOfHis, SC_LegionBattleInit).state, eLegionBattle_Fighting)
        << "though he hasn't asked";
    EXPECT_EQ(fight(7, 1), eOR_ParamErr) << "there are seven places";
    EXPECT_EQ(fight(6, 1), OR_Succeed);
    EXPECT_EQ(fight(5, 3), OR_Succeed);
    // Two fights are used up, so the third is refused although nobody here has fought for place 4.
    EXPECT_EQ(fight(4, 1), eOR_TimesLimit);

    (*player)[kGuildPlace].pos = eLegionPos_Chief;
    // The rank stands in the player's own row and in the guild's member list, and both are changed
    // to agree. With the rivals removed as well, it is the running battle that forbids dissolving.
    const auto members = realm->commons()[kGuildMembers];
    members.find(player->id())->m_iLegionPostion = eLegionPos_Chief;
    for (const auto& member : membersOf(*realm, (*player)[kGuildPlace].legionId))
        if (isRival(member.iId)) members.remove(*members.find(member.iId));
    EXPECT_EQ(ask(*player, CS_LegionDissolve), eOR_LegionInBattle) << "the enemies fight on";

    // Counted before the clock moves, so that the end of the battle must add exactly one award.
    const auto waiting = (*player)[kAwards].size();
    at({2026, 3, 4, 23, 56});
    EXPECT_EQ(state(), eLegionBattle_NONE);
    EXPECT_EQ((*player)[kAwards].size(), waiting + 1);
    EXPECT_EQ(ask(*player, CS_LegionBattleApply), OR_Succeed) << "for the next one";
}

TEST_F(GuildWarTest, TheEnemyIsAnotherOneEachTime) {
    std::set<std::int64_t> enemies;
    // Signs up on a Tuesday and looks at the enemy on the Wednesday after, six times. Days beyond
    // 31 count on DateTime2time_t to carry them over: in the last week 3 + 35 = 38 March is 7
    // April, a Tuesday again.
    for (int week = 0; week < 6; ++week) {
        at({2026, 3, 3 + 7 * week, 15});
        EXPECT_EQ(ask(*player, CS_LegionBattleApply), OR_Succeed);
        at({2026, 3, 4 + 7 * week, 12, 1});
        player->takeNews();
        EXPECT_EQ(ask(*player, CS_LegionBattleInit), OR_Succeed);
        enemies.insert(told<LegionBattleViewMsg>(*player, SC_LegionBattleView).enemyLegionId);
    }
    // At least three different enemies in six battles, so some may return.
    EXPECT_GT(enemies.size(), 2U);
}

TEST_F(GuildWarTest, AStrangersGuildTakesItsPlayersToBattle) {
    constexpr std::int64_t kStrangers = 3;
    (*player)[kGuildPlace].legionId = kStrangers;
    // Membership is kept twice like the rank, so the guild is changed in both places.
    realm->commons()[kGuildMembers].find(player->id())->legionId = kStrangers;
    // No sign-up is sent in this test, and still guild 3 is fighting at this time.
    at({2026, 3, 4, 12, 1});
    EXPECT_EQ(ask(*player, CS_LegionBattleInit), OR_Succeed);
    EXPECT_EQ(told<LegionBattleInitMsg>(*player, SC_LegionBattleInit).state, eLegionBattle_Fighting);
    EXPECT_EQ(ask(*player, CS_LegionBattleChallenge, int{eGate_LeftGate}, u8{0}, u8{1}), OR_Succeed);
}

TEST_F(GuildWarTest, ARedPacketIsSharedUntilNothingIsLeft) {
    const std::uint8_t type = Packet200;
    const int before = sycee(*player);
    EXPECT_EQ(ask(*player, CS_LegionAwardRedPacket, type), OR_Succeed);
    EXPECT_EQ(sycee(*player), before - 200);
    // Gathers the packets of all matching messages into one list. The first takeNews clears what
    // came before, the second yields the answer.
    const auto packets = [&](Player& who) {
        who.takeNews();
        EXPECT_EQ(ask(who, CS_LegionRedPacketInfo), OR_Succeed);
        std::vector<RedPacketPoolDT> all;
        for (const auto& [push, body] : who.takeNews()) {
            if (push != SC_LegionRedPacketInfo) continue;
            ReadBuf list(body.f_GetBuf());
            // Two numbers are skipped to reach the count of packets. The reads must keep this
            // order, as each one moves the buffer on.
            list.f_ReadInt(), list.f_ReadInt();
            for (int left = list.f_ReadInt(); left > 0; --left)
                all.push_back(list.f_ReadObj<RedPacketPoolDT>());
        }
        return all;
    };
    // The packet just sent is expected at the end of the list, and the sender's id confirms it.
    const auto packet = packets(*friendOfHis).back();
    EXPECT_EQ(packet.m_PlayerId, player->id());
    const int had = sycee(*friendOfHis);
    EXPECT_EQ(ask(*friendOfHis, CS_LegionReceiveRedPacket, std::int64_t{packet.iId}), OR_Succeed);
    EXPECT_EQ(ask(*friendOfHis, CS_LegionReceiveRedPacket, std::int64_t{packet.iId}), eOR_TimesLimit);
    const auto shared = packets(*friendOfHis).back();
    // One share is taken, so the sum handed out so far is just what the friend received.
    EXPECT_EQ(shared.m_CurCount, 1);
    EXPECT_EQ(sycee(*friendOfHis), had + shared.m_CurSycee);
    EXPECT_TRUE(shared.m_MyIsGet);
    // The player hasn't taken a share of his own packet, so the refusal is due to the day having
    // passed.
    at({2026, 3, 4, 12});
    EXPECT_EQ(ask(*player, CS_LegionReceiveRedPacket, std::int64_t{packet.iId}), eOR_OutOfTimeRange);
    at({2026, 3, 9, 12});
    // Holds for an empty list too.
    for (const auto& later : packets(*friendOfHis)) EXPECT_FALSE(later.m_MyIsGet) << later.iId;
}
}  // namespace
