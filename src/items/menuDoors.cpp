/*
 * Describes the menu buttons for recycling, the award center and the goods bag, and registers them
 * through a constant whose constructor runs at program start.
 */
#include "core/data/AwardPool.h"
#include "core/ui/MenuEntry.h"
#include "core/ui/PageNames.h"
#include "items/PageNames.h"

namespace {
using namespace EM_ReddotMsgType;

// Decides both whether the award button is shown and whether it has a red dot, so a visible button
// carries one.
bool hasAwards() { return DataPool::m_AwardPool->f_Count() > 0; }

MenuEntries entries() {
    return {
        {.widget = "Btn_Recycling", .grid = MenuGrid::Foot, .text = "Lò Luyện", .page = UIPageName::Recycle},
        {.widget = "BtnAwardCenter",
         .grid = MenuGrid::Top,
         .text = "Thưởng",
         .page = UIPageName::Award,
         .isDialog = true,
         .isShown = hasAwards,
         .hasReddot = hasAwards,
         .refresh = [] { DataPool::m_AwardPool->f_AwardCenter(nullptr); }},
        {.widget = "Btn_GoodsBag",
         .grid = MenuGrid::Backpack,
         .text = "Vật Phẩm",
         .page = UIPageName::GoodsBagPage,
         .reddots = {GoodsBagNewGoods}},
    };
}

// Gets the function itself, not a finished list.
const MenuDoors doors(MenuDoors::Items, entries);
}  // namespace
