/*
 * Puts a button that opens ChallengeMenuPage into the foot grid of the menu, with five reddots and
 * a refresh callback that calls three pools.
 */
#include "challenge/PageNames.h"
#include "challenge/PatrolPool.h"
#include "challenge/RebelArmyPool.h"
#include "challenge/RunningManPool.h"
#include "core/ui/MenuEntry.h"
#include "equipment/TreasureFragmentPool.h"

namespace {
using namespace EM_ReddotMsgType;

// Nothing is called here for TreasureCanFix, so that reddot depends on what its own pool already
// knows.
void askForNews() {
    DataPool::m_RunningManPool->f_ExecuteAfterRunningManInit();
    DataPool::m_PatrolPool->f_InitReddotData();
    DataPool::m_RebelArmyPool->f_CrusadeRebelInit();
    DataPool::m_RebelArmyPool->f_CrusadeRebelList();
}

MenuEntries entries() {
    return {
        {.widget = "Btn_Challenge",
         .grid = MenuGrid::Foot,
         .text = "Thử Thách",
         .page = UIPageName::ChallengeMenuPage,
         .reddots = {RunningManEliteLeftTimes, TreasureCanFix, PatrolGetAward, RebelArmy, RebelArmyAward},
         .refresh = askForNews},
    };
}

const MenuDoors doors(MenuDoors::Challenge, entries);
}  // namespace
