/*
 * Checks rebels that friends share: the ranks by exploit, the help of friends and the finder's
 * reward. The first tests ask the realm directly for minh and lan, who start alike; the last one
 * looks at the page of a client. Rewards aren't sent as a reply but appear in a player's awards,
 * so they are counted before and after. The realm settles what time has brought when somebody
 * asks, hence the repeated looks after the clock is moved.
 */
#include "challenge/PageNames.h"
#include "challenge/RebelArmyPool.h"
#include "core/ui/UIFeedback.h"
#include "engine/WallClock.h"
#include "standin/Friends.h"
#include "standin/RealmFixture.h"
#include "standin/TwoPlayersFixture.h"

namespace {
struct RebelsTest : RealmFixture {
    static constexpr std::uint8_t kAsk = 1;
    Player *minh, *lan;  // who have both done as much today

    RebelsTest() {
        // Set before the roles are made, so that both begin at this level.
        realm->startLevel = 42;
        minh = &makeRole("minh");
        lan = &makeRole("lan");
    }
    // Asks for the rebel page and reads his rank from the pushed message. A 0 means that he has no
    // rank today.
    int rankOf(Player& player) {
        player.takeNews();
        EXPECT_EQ(ask(player, CS_CrusadeRebelInit, kAsk), OR_Succeed);
        return told<CrusadeRebelInitMsg>(player, SC_CrusadeRebelInit).rankExploit;
    }
    // The ranks are the first parameter of awards of this kind, in the order in which they were
    // given.
    static std::vector<int> rewardedRanks(Player& player) {
        constexpr int kExploitRank = 4;
        std::vector<int> ranks;
        for (const auto& award : player[kAwards])
            if (award.m_CenterAwardType == kExploitRank) ranks.push_back(award.m_Param[0]);
        return ranks;
    }
};

TEST_F(RebelsTest, MidnightRewardsTheRanksThatAllHadUntilThen) {
    // Sets the realm to one minute before midnight. If midnight is at 100000 and the real clock
    // shows 90000, ahead becomes 9940 and the realm's clock 99940.
    realm->ahead = realm->midnight(realm->today() + 1) - 60 - static_cast<int>(WallClock::time());
    const int first = rankOf(*minh), second = rankOf(*lan);
    // With equal exploits they stand side by side, and minh, whose role was made first, comes
    // first.
    ASSERT_EQ(second, first + 1);
    // What they already have is copied and the expected rank put behind it, so the whole list can
    // be compared: a missing award fails as much as a surplus one.
    auto ofMinh = rewardedRanks(*minh), ofLan = rewardedRanks(*lan);
    ofMinh.push_back(first);
    ofLan.push_back(second);
    realm->ahead += 24 * 3600;
    // The first look after midnight pays the rewards. The second one must not pay them again.
    for (int times = 0; times < 2; ++times) {
        EXPECT_EQ(rankOf(*minh), 0);
        EXPECT_EQ(rankOf(*lan), 0);
    }
    EXPECT_EQ(rewardedRanks(*minh), ofMinh);
    EXPECT_EQ(rewardedRanks(*lan), ofLan);
}

TEST_F(RebelsTest, OnlyFriendsHelpAgainstASharedRebel) {
    const auto attack = [&] { return ask(*lan, CR_CrusadeRebel, lan->id(), minh->id(), std::uint8_t{0}); };
    (*lan)[kFriends].add({minh->id()});
    lan->commit();
    // Friendship alone isn't enough, and neither is sharing alone: after the friend is removed the
    // rebel is still shared, yet the attack is refused with the same code.
    EXPECT_EQ(attack(), eOR_CrusadeRebelNotShare);
    ASSERT_EQ(ask(*minh, CS_CrusadeRebelShare, 0), OR_Succeed);
    EXPECT_EQ(attack(), OR_Succeed);
    (*lan)[kFriends].remove(*(*lan)[kFriends].find(minh->id()));
    EXPECT_EQ(attack(), eOR_CrusadeRebelNotShare);
}

TEST_F(RebelsTest, CalledFriendsBeatTheArmyAndItsFinderIsRewarded) {
    constexpr int kFound = 2;
    const auto prizes = [&] {
        return std::ranges::count((*minh)[kAwards], kFound, &AwardPoolDT::m_CenterAwardType);
    };
    // Gives the percentage left of the rebel that minh has found, or -1 if the list doesn't hold
    // it. In the loop below a -1 ends the minutes and then fails the comparison with 0.
    const auto health = [&] {
        rankOf(*minh);  // he looks again, and again
        EXPECT_EQ(ask(*minh, CR_CrusadeRebelList, kAsk), OR_Succeed);
        for (const auto& [push, body] : minh->takeNews())
            if (push == RC_CrusadeRebelList) {
                ReadBuf list(body.f_GetBuf());
                // The message begins with the number of rebels, and they follow one after another,
                // so each has to be read to reach the next.
                for (int left = list.f_ReadInt(); left > 0; --left)
                    if (const auto rebel = list.f_ReadObj<RebelPoolDT>(); rebel.iId == minh->id())
                        return int{rebel.hpPercent};
            }
        return -1;
    };
    const auto before = prizes();
    // Two minutes without a call must leave the rebel unhurt; the losses later are therefore the
    // friends' doing.
    realm->ahead += 120;
    EXPECT_EQ(health(), RebelPoolDT::kFull) << "nobody has been called";
    ASSERT_EQ(ask(*minh, CS_CrusadeRebelShare, 0), OR_Succeed);
    int left = RebelPoolDT::kFull;
    // Each minute has to take some health, and eight must be enough to bring it to 0.
    for (int minutes = 0; left > 0 && minutes < 8; ++minutes) {
        realm->ahead += 60;
        const int now = health();
        EXPECT_LT(now, left);
        left = now;
    }
    EXPECT_EQ(left, 0);
    // Ten more minutes after the victory must not bring a second prize.
    realm->ahead += 600;
    health();
    EXPECT_EQ(prizes(), before + 1);
}

// Though others, whom nobody plays, have shared theirs before.
TEST_F(TwoPlayersFixture, FriendsSeeEachOthersRebels) {
    // Opens the page anew, lets its two requests be answered and joins the finders' names of the
    // first three places. Closing it at the end makes the next look ask again instead of showing
    // the old list.
    const auto look = [&] {
        open(UIPageName::RebelArmy);
        answer(CS_CrusadeRebelInit);
        answer(CR_CrusadeRebelList);
        std::string finders;
        for (int rebel = 0; rebel < 3; ++rebel)
            finders += widget(fmt::format("RebelArmy/RebelArmyPos/{}/Find", rebel))->text();
        f_ClosePage(UIPageName::RebelArmy);
        return finders;
    };
    EXPECT_EQ(look().find("Lan"), std::string::npos);
    (*player)[kFriends].add({lan->id()});
    // The friendship was made on the server's side, so the client has to be told before it looks
    // again.
    tellGifts();
    ASSERT_EQ(asLan(CS_CrusadeRebelShare, 0), OR_Succeed);
    EXPECT_NE(look().find("Lan"), std::string::npos);
}
}  // namespace
