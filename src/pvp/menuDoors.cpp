#include "core/data/DataPool.h"
#include "core/ui/MenuEntry.h"
#include "pvp/CardBattlePool.h"

namespace {
MenuEntries entries() {
    return {
        {.widget = "BtnRankList",
         .grid = MenuGrid::Top,
         .text = "Xếp Hạng",
         .page = UIPageName::RankListPage},
        {.widget = "CardBattleBtn",
         .grid = MenuGrid::Events,
         .text = "Hội Võ",
         .page = UIPageName::CardBattlePage,
         .isShown = [] { return DataPool::m_CardBattlePool->f_GetState() != CardBattleState::Invalid; }},
    };
}

const MenuDoors doors(MenuDoors::Pvp, entries);
}  // namespace
