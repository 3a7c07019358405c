/*
 * Lets one player watch the patrol of a friend who is offline, with the realm's clock moved by
 * hand. PatrolFriendTest makes the friendship and sends the hero out, and PatrolVisitTest goes on
 * until a riot breaks out and opens the land. What Minh sees is as old as his last request, so
 * each change of the clock or by somebody else is followed by a new one before the page is judged.
 */
#include "challenge/PatrolParams.h"
#include "challenge/PatrolPool.h"
#include "standin/Friends.h"
#include "standin/TwoPlayersFixture.h"

namespace {
// Lan has sent a hero on patrol, and gone.
struct PatrolFriendTest : TwoPlayersFixture {
    static constexpr int kLand = 2, kHero = 1203, kHalfADay = 33;
    PatrolPool& pool = *DataPool::m_PatrolPool;

    PatrolFriendTest() {
        (*player)[kFriends].add({lan->id()});
        tellGifts();
        EXPECT_EQ(asLan(CS_PatrolBegin, kLand, kHero, kHalfADay), OR_Succeed);
    }
};

TEST_F(PatrolFriendTest, ItsRiotsAreSeenWhileSheIsAway) {
    const auto riots = [&] {
        app.advance(10);  // sooner he would read what he has heard
        pool.f_RequestPatrolFriendInfo({});
        answer(CR_FriendsPatrol);
        return int{std::ranges::find(pool.m_FriendInfoList(), lan->id(), &FriendPatrolMsg::userId)->riotNum};
    };
    int hours = 0;
    // Goes ahead hour by hour and asks each time, and gives up at 12, which the check below then
    // reports.
    for (; !riots() && hours < 12; ++hours) realm->ahead += 3600;
    EXPECT_LT(hours, 12);
}

// Minh looks at that land while there is a riot.
struct PatrolVisitTest : PatrolFriendTest {
    PatrolVisitTest() {
        // Looks once before the first step, then after every ten minutes, so the page opens on a
        // land whose riot Minh has already heard of.
        for (look(); !land().m_bIsRiot(); look()) realm->ahead += 600;
        open(PatrolLandParam{lan->id(), kLand});
    }
    const PatrolLandNode& land() const { return pool.f_GetForId(lan->id())->f_GetLand(kLand); }
    void look() {
        pool.f_PatrolInit(lan->id(), {});
        answer(CS_PatrolInit);
    }
};

TEST_F(PatrolVisitTest, SomebodyElseIsFasterAndTheHeroComesHome) {
    auto& other = realm->join("an");
    other.makeRole(0, "An");
    other.enter();
    const CreateSocketBuf help(lan->id(), kLand);
    EXPECT_EQ(realm->answer(other, CS_PatrolPacify, ReadBuf(help.f_GetBuf())), eOR_ParamErr) << "a stranger";
    other[kFriends].add({lan->id()});
    other.commit();
    EXPECT_EQ(realm->answer(other, CS_PatrolPacify, ReadBuf(help.f_GetBuf())), OR_Succeed);

    // His page still offers the button, for nobody has told him of the other's help. The refusal
    // must bring a tip and a fresh look at the land, and must not use up one of his own times.
    touch("PatrolLandPage/BtnPacifyRiot");
    EXPECT_NE(answer(CS_PatrolPacify), OR_Succeed);
    EXPECT_EQ(tips().back(), "Dẹp loạn thất bại");
    answer(CS_PatrolInit);
    EXPECT_FALSE(widget("PatrolLandPage/BtnPacifyRiot")->active());
    EXPECT_EQ(*pool.m_iPacifyTimes, 0);

    // Thirteen hours are longer than the patrol, so the hero is home and the open page has nothing
    // left to show.
    realm->ahead += 13 * 3600;
    look();
    EXPECT_FALSE(isOpen("PatrolLandPage")) << "nobody sends his own heroes there";
    EXPECT_EQ(tips().back(), "Vùng này không có tướng tuần tra");
}
}  // namespace
