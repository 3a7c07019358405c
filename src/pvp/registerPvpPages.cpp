/*
 * Holds the menu entries of the rankings and the card battle and the function that registers them.
 */
#include "pvp/registerPvpPages.h"

#include "core/ui/MenuEntry.h"

namespace {
MenuEntries entries() {
    return {
        {.widget = "BtnRankList",
         .grid = MenuGrid::Top,
         .text = "Xếp Hạng",
         .page = UIPageName::RankListPage},
        // TODO(pvp): only on the days of its battles
        {.widget = "CardBattleBtn",
         .grid = MenuGrid::Events,
         .text = "Hội Võ",
         .page = UIPageName::CardBattlePage},
    };
}
}  // namespace

// Passes the function itself, not the list it makes.
void registerPvpPages() { f_RegMenuEntries(&entries); }
