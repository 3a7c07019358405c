/*
 * Sends the requests of events with a limited time to a realm and checks the answers, the goods
 * and the entries in the award centre. Raising realm->ahead ends an event or brings its next
 * round, and the player's next request or entry then settles what he left untaken. Looking twice
 * after such a jump shows that nothing is paid a second time. Two tests build a new realm from the
 * sample tables to reach later rounds.
 */
#include "engine/WallClock.h"
#include "events/GodDressPool.h"
#include "events/RedPacketTaskPool.h"
#include "events/TimeDiscountPool.h"
#include "events/TurntablePool.h"
#include "events/ValentinesDayPool.h"
#include "framework/util/BaseTools.h"
#include "pvp/ArenaPool.h"
#include "standin/Events.h"
#include "standin/RealmFixture.h"
#include "standin/Rivals.h"
#include "tables/EventTables.h"
#include "tables/TaskTables.h"

namespace {
struct EventsTest : RealmFixture {
    static constexpr int kPass = 1, kVote = 3;  // EventTimeDT
    Player& player = makeRole("minh");
    // Looks the record up anew at each call, so the number is the present one.
    const i32& points() { return infoOf(player, kPass, EventTimePool::kBattlePass).idata[0]; }
};

TEST_F(EventsTest, ABattlePassPaysForEachStageAndLevelOnce) {
    constexpr auto kArena = EM_DailyTaskCondition::Arena;
    // Each call claims the next stage of the same task, without naming it. The 15 bouts are enough
    // for two stages, which bring 70 points together, and the third call is refused.
    const auto finish = [&] { return ask(player, CS_GetBattlePassTaskAward, kPass, kArena); };
    EXPECT_EQ(finish(), eOR_NotAllowBuyCond);
    player.did<kArena>(15);
    player.commit();
    EXPECT_EQ(ask(player, CS_GetBattlePassInfo, kPass), OR_Succeed);
    EXPECT_EQ(finish(), OR_Succeed);
    EXPECT_EQ(finish(), OR_Succeed);
    EXPECT_EQ(finish(), eOR_NotAllowBuyCond) << "the third stage takes more";
    EXPECT_EQ(points(), 70);
    EXPECT_EQ(ask(player, CS_GetBattlePassAward, kPass), eOR_NotAllowBuyCond);

    player.give(thingsIn("1;7;1000#1;21;98"));
    player.commit();
    const int sycee = player.money(eUserAttr_Sycee);
    // A negative number has to be refused before it is priced. A point costs two sycee, so -100
    // would otherwise give 200 back.
    EXPECT_EQ(ask(player, CS_RechargeScoreBattlePass, kPass, -100), eOR_ParamErr);
    EXPECT_EQ(ask(player, CS_RechargeScoreBattlePass, kPass, 100), OR_Succeed);
    EXPECT_EQ(sycee - player.money(eUserAttr_Sycee), 200);
    const int cups = count(player, 126), tickets = count(player, 207);
    // One claim takes all that is due, so the next finds nothing. Buying the dearer pass makes its
    // awards due for the levels already reached, and the goods counted below come from both claims
    // together.
    EXPECT_EQ(ask(player, CS_GetBattlePassAward, kPass), OR_Succeed);
    EXPECT_EQ(ask(player, CS_GetBattlePassAward, kPass), eOR_NotAllowBuyCond);
    EXPECT_EQ(ask(player, CS_RechargeBattlePass, kPass, EventTimePool::kBattlePass), OR_Succeed);
    EXPECT_EQ(ask(player, CS_RechargeBattlePass, kPass, EventTimePool::kBattlePass), eOR_TimesLimit);
    EXPECT_EQ(ask(player, CS_GetBattlePassAward, kPass), OR_Succeed) << "now the dearer one, too";
    EXPECT_EQ(count(player, 126) - cups, 3);
    EXPECT_EQ(count(player, 207) - tickets, 1);

    realm->ahead += 30 * BaseTools::kDay;
    EXPECT_EQ(finish(), eOR_OutOfTimeRange);
}

TEST_F(EventsTest, ASeasonCountsFromItsFirstBout) {
    constexpr int kNextPass = 6, kDays = 30;
    player.hero().m_iLv = 12;
    player.commit();
    // The next pass is already running, but nothing has asked for it yet. The bout must still
    // count in each of its arena tasks, so 1 is expected and not 0.
    realm->ahead += kDays * BaseTools::kDay;
    EXPECT_EQ(ask(player, CS_ArenaChallenge, kRivals + 1, u8{1}), OR_Succeed);
    for (const auto& task : tables::m_BattlePassTaskSC.f_GetAll())
        if (task.iCondition == EM_DailyTaskCondition::Arena) {
            EXPECT_EQ(infoOf(player, kNextPass, task.iId).idata[0], 1);
        }
}

TEST_F(EventsTest, AVoteIsRewardedOnce) {
    // The id has to be that of a vote. The pass is an entry of the same table and is refused
    // nevertheless.
    EXPECT_EQ(ask(player, CS_GetVoteAppAward, kPass, 1), eOR_NotDT);
    EXPECT_EQ(ask(player, CS_GetVoteAppAward, kVote, 1), OR_Succeed);
    EXPECT_EQ(ask(player, CS_GetVoteAppAward, kVote, 1), eOR_TimesLimit);
}

TEST_F(EventsTest, WhatIsNotTakenInTimeWaitsInTheAwardCentre) {
    constexpr int kForPass = 20, kForDraws = 22, kForRoses = 32;
    player.give(thingsIn("1;7;20000#2;370;10"));
    player.commit();
    const auto waiting = [&](int reason) {
        return std::ranges::count_if(
            player[kAwards], [=](const AwardPoolDT& award) { return award.m_CenterAwardType == reason; });
    };
    // Each of these four requests earns something that is deliberately left untaken. Right after
    // them nothing waits yet, since the events still run.
    EXPECT_EQ(ask(player, CS_ValentineSendRose, u8{2}, 10), OR_Succeed);
    EXPECT_EQ(ask(player, CS_GodDressBuy, i16{1}, u8{2}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_TurntableLottery, u8{1}), OR_Succeed);
    EXPECT_EQ(ask(player, CS_RechargeScoreBattlePass, kPass, 1000), OR_Succeed);
    EXPECT_EQ(waiting(kUntaken), 0);
    std::ptrdiff_t untaken = 0;
    // The first thirty days end the events, the second thirty show that entering again doesn't
    // settle them once more: each of the three reasons stays at one award.
    for (int time = 0; time < 2; ++time) {
        realm->ahead += 30 * BaseTools::kDay;
        player.enter();
        EXPECT_EQ(waiting(kForRoses), 1);
        EXPECT_EQ(waiting(kForPass), 1);
        EXPECT_EQ(waiting(kForDraws), 1);
        EXPECT_GT(waiting(kUntaken), 2) << "a chest of each event, and what levels of the pass bring";
        if (time == 0) untaken = waiting(kUntaken);
    }
    EXPECT_LE(waiting(kUntaken), untaken + 3) << "once, and what he got for coming";
}

// Whoever grows afterwards, be it by his first request.
TEST_F(EventsTest, TheRaceEndsWithTheStrengthThatHeHadByThen) {
    constexpr int kForPower = 65, kDays = 7;
    player.hero().m_iLv = 40;
    player.give(thingsIn("6;3040;1#6;3041;1#6;3042;1#6;3043;1"));
    TeamPool::Parts pieces{};
    // at() throws if there are more pieces than the formation has parts.
    for (std::size_t part = 0; auto& piece : player[kEquips]) {
        piece.m_lvIntensify = 9000;
        pieces.at(part++) = piece.iId;
    }
    player.commit();
    // The race is over before the request that puts the strong pieces on. If the realm carried the
    // request out first and settled the race afterwards, their strength would count and an award
    // could appear.
    realm->ahead += kDays * BaseTools::kDay;
    EXPECT_EQ(ask(player, CS_FormationChangeEquipOneKey, u8{0}, pieces), OR_Succeed);
    EXPECT_EQ(std::ranges::count(player[kAwards], kForPower, &AwardPoolDT::m_CenterAwardType), 0);
}

// As long as the page has told him to.
TEST_F(EventsTest, ARebateIsPaidAlsoWhenItsOffersHaveEnded) {
    constexpr int kFirst = 1, kFull = 5, kOffers = 7, kCoinPack = 5, kPack = 3;
    player.hero().m_iLv = 25;
    player.give(thingsIn("1;7;2000"));
    player.commit();
    EXPECT_EQ(ask(player, CS_Recharge, kCoinPack), OR_Succeed);
    const auto untaken = [&] {
        return std::ranges::count(player[kAwards], kUntaken, &AwardPoolDT::m_CenterAwardType);
    };
    realm->ahead += (kOffers - 1) * BaseTools::kDay;
    for (int id = kFirst; id < kFirst + kFull; ++id) EXPECT_EQ(ask(player, CS_DiscountProp, id), OR_Succeed);
    // This is 6 days and 13 hours after the start, when the offers have ended but the rebate is
    // still announced. The first payment in this gap brings one award to the award centre, the
    // second none.
    realm->ahead += BaseTools::kDay / 2 + 3600;
    EXPECT_EQ(ask(player, CS_DiscountRechargeInfo), OR_Succeed);
    EXPECT_EQ(ask(player, CS_DiscountPropInfo), eOR_OutOfTimeRange);
    const auto before = untaken();
    EXPECT_EQ(ask(player, CS_RechargeCoin, kPack), OR_Succeed);
    EXPECT_EQ(untaken(), before + 1);
    EXPECT_EQ(ask(player, CS_RechargeCoin, kPack), OR_Succeed);
    EXPECT_EQ(untaken(), before + 1);
}

// Who comes back after some weeks finds the tables of another round.
TEST_F(EventsTest, EventsWithDatesComeAgainAndWhatWasEarnedIsPaid) {
    constexpr int kForDraws = 22, kForRoses = 32, kFirst = 1;
    player.give(thingsIn("1;7;20000#2;370;10"));
    player.commit();
    EXPECT_EQ(ask(player, CS_ValentineSendRose, u8{2}, 10), OR_Succeed);
    EXPECT_EQ(ask(player, CS_GodDressBuy, i16{kFirst}, u8{2}), OR_Succeed);
    // The old realm is gone before the new one opens the same folder, from which join gets the
    // stored role with all he had earned. From here on back takes the place of player, who came
    // from the old realm.
    realm.reset();
    realm = std::make_unique<Realm>(sampleTablesFrom);
    realm->keepIn(folder);
    realm->ahead = Realm::kRound * BaseTools::kDay;
    auto& back = realm->join("minh");
    // The second pass shows that asking again pays nothing twice.
    for (int time = 0; time < 2; ++time) {
        EXPECT_EQ(ask(back, CS_ValentineSendRoseInit), OR_Succeed);
        for (const int reason : {kForDraws, kForRoses})
            EXPECT_EQ(std::ranges::count(back[kAwards], reason, &AwardPoolDT::m_CenterAwardType), 1);
    }
    back.takeNews();
    EXPECT_EQ(ask(back, CS_GodDressInfo), OR_Succeed);
    using Score = std::array<i16, 2>;
    EXPECT_EQ(told<Score>(back, SC_GodDressInfo)[0], 0);
    // The ten of item 370 were spent in the earlier round. The error is about the item and not
    // about the time, so the event must be open.
    EXPECT_EQ(ask(back, CS_ValentineSendRose, u8{2}, 1), eOR_ItemError) << "it runs again";
}

// They count from their first day on, and what nobody took waits in the award centre.
TEST_F(EventsTest, TheTasksOfTheFestivalComeAgain) {
    constexpr int kFiveBouts = 43;  // a RedPacketTaskDT
    realm.reset();
    realm = std::make_unique<Realm>(sampleTablesFrom);
    auto& visitor = makeRole("lan");
    const auto fight = [&] {
        visitor.did<EM_DailyTaskCondition::Arena>(5);
        EXPECT_EQ(ask(visitor, CS_RedPacketTaskInfo), OR_Succeed);
    };
    fight();
    for (const int round : {3, 4}) {
        // The shift is set and not added to, so each round is reached from the same starting
        // point. The five bouts of an earlier round mustn't count in this one, hence the refusal
        // before he fights again.
        realm->ahead = round * Realm::kRound * BaseTools::kDay;
        EXPECT_EQ(ask(visitor, CS_RedPacketTaskInfo), OR_Succeed);
        EXPECT_EQ(ask(visitor, CS_RedPacketTask, kFiveBouts), eOR_NotAllowBuyCond);
        fight();
        // Round 3 is claimed and round 4 is not, so there is something left over for the award
        // centre in round 5.
        if (round == 3) {
            EXPECT_EQ(ask(visitor, CS_RedPacketTask, kFiveBouts), OR_Succeed);
        }
    }
    // The awards of this festival are recognised by item 363 among their goods, whatever their
    // reason is.
    const auto waiting = [&] {
        return std::ranges::count_if(visitor[kAwards], [](const AwardPoolDT& award) {
            return std::ranges::count(award.m_Goods, 363, &ResourceAwardMsg::resourceId) > 0;
        });
    };
    // Counted after round 4 has begun, so anything left from earlier rounds is already included
    // and only the unclaimed task of round 4 can add one.
    const auto before = waiting();
    realm->ahead = 5 * Realm::kRound * BaseTools::kDay;
    EXPECT_EQ(ask(visitor, CS_RedPacketTaskInfo), OR_Succeed);
    EXPECT_EQ(waiting(), before + 1);
}
}  // namespace
