/*
 * Provides the menu entries of the rankings and the card battle, the latter hidden while its state
 * is Invalid.
 */
#include "core/ui/MenuEntry.h"
#include "core/util/GameTools.h"
#include "pvp/CardBattlePool.h"
#include "pvp/PageNames.h"
#include "tables/GeneralTables.h"

namespace {
MenuEntries entries() {
    // isShown reads the state whenever it is called, but openFrom is read as entries() runs, so
    // the game parameters must be there by then.
    return {
        {.widget = "BtnRankList",
         .grid = MenuGrid::Top,
         .text = "Xếp Hạng",
         .page = UIPageName::RankListPage},
        {.widget = "CardBattleBtn",
         .grid = MenuGrid::Events,
         .text = "Hội Võ",
         .page = UIPageName::CardBattlePage,
         .isShown = [] { return DataPool::m_CardBattlePool->f_GetState() != CardBattleState::Invalid; },
         .openFrom = GameTools::f_GetGameParam(EM_SysOpenLevel::CardBattle).iParam3},
    };
}

const MenuDoors doors(MenuDoors::Pvp, entries);
}  // namespace
