/*
 * Checks when the challenge menu draws the player to a mode. Dots are put straight into the reddot
 * pool or follow from what the server says, and after that the menu is opened and its scroll
 * position and dot widgets are read. The dots come before the menu, because the tests look at it
 * as soon as it is open.
 */
#include "challenge/PageNames.h"
#include "challenge/PatrolPool.h"
#include "challenge/RebelArmyPool.h"
#include "challenge/RunningManPool.h"
#include "core/data/ReddotMessagePool.h"
#include "equipment/TreasureFragmentPool.h"
#include "standin/PlayedFixture.h"

namespace {
using ChallengeMenuTest = PlayedFixture;

TEST_F(ChallengeMenuTest, ADotBeyondTheEdgeIsInView) {
    using namespace EM_ReddotMsgType;
    auto& dots = *DataPool::m_ReddotMessagePool;
    const auto scrolled = [this] {
        open(UIPageName::ChallengeMenuPage);
        return widget("ChallengeMenuPage/MenuScrollView")->number("contentX");
    };
    // Cleared so that RebelArmy alone decides: with it the menu scrolls, and once PatrolGetAward
    // is set as well it stays at 0.
    for (const auto type : {RunningManEliteLeftTimes, TreasureCanFix, PatrolGetAward}) dots.f_MsgReset(type);
    dots.f_MsgSet(RebelArmy, 1);
    EXPECT_GT(scrolled(), 0);
    dots.f_MsgSet(PatrolGetAward, 1);
    EXPECT_EQ(scrolled(), 0);
}

struct ClosedModeTest : PlayedFixture {
    ClosedModeTest() : PlayedFixture(20) {}
};

TEST_F(ClosedModeTest, NothingWaitsBehindAClosedDoor) {
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::PatrolGetAward, 1);
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::TreasureCanFix, 1);
    open(UIPageName::ChallengeMenuPage);
    EXPECT_TRUE(widget("ChallengeMenuPage/Btn_GrabTreasure/Dot")->shown());
    EXPECT_FALSE(widget("ChallengeMenuPage/Btn_Patrol/Dot")->shown());
}

TEST_F(ClosedModeTest, ARebelWaitsForThosePlayersWhoCanFightHim) {
    RebelPoolDT rebel{};
    rebel.iId = player->id();
    rebel.m_EndTime = realm->now() + 3600;
    game.say(SC_CrusadeRebelTrigger, rebel);
    EXPECT_EQ(reddot(EM_ReddotMsgType::RebelArmy), 0);
    // The rebel was announced while the level was too low, so the dot has to follow from the new
    // level, without a second announcement.
    player->hero().m_iLv = player->opensAt(EM_SysOpenLevel::RebelArmyLevel);
    tellGifts();
    EXPECT_EQ(reddot(EM_ReddotMsgType::RebelArmy), 1);
}
}  // namespace
