/*
 * Hands over the function that builds one foot-grid button for ChallengeMenuPage; the entry names
 * no refresh, so it asks no pool for news.
 */
#include "challenge/registerChallengePages.h"

#include "core/ui/MenuEntry.h"

namespace {
using enum EM_ReddotMsgType;

MenuEntries entries() {
    return {
        {.widget = "Btn_Challenge",
         .grid = MenuGrid::Foot,
         .text = "Thử Thách",
         .page = UIPageName::ChallengeMenuPage,
         .reddots = {RunningManEliteLeftTimes, TreasureCanFix, PatrolGetAward, RebelArmy, RebelArmyAward}},
    };
}
}  // namespace

void registerChallengePages() { f_RegMenuEntries(&entries); }
