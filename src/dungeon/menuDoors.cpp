/*
 * Puts the button for the dungeons into the battle grid of the menu. Its red dot can come from two
 * message types or from hasBox, and its refresh asks both the legend and the daily pool.
 */
#include "core/ui/MenuEntry.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"

namespace {
using namespace EM_ReddotMsgType;

// Main and elite chapters count here, and one of them is enough.
bool hasBox() {
    const auto& dungeon = *DataPool::m_DungeonPool;
    return dungeon.f_CheckBoxGetRedPoint(eFight_DungeonMain) ||
           dungeon.f_CheckBoxGetRedPoint(eFight_DungeonElite);
}

void askForTimes() {
    DataPool::m_DungeonPool->f_DungeonLegend();
    DataPool::m_DailyPveInfoPool->f_DailyPveInfo();
}

MenuEntries entries() {
    return {
        {.widget = "Btn_Dungeon",
         .grid = MenuGrid::Battle,
         .text = "Ải Chính",
         .page = DungeonChapterParam::page,
         .reddots = {DailyPve, LegendHavaTimes},
         .hasReddot = hasBox,
         .refresh = askForTimes},
    };
}

const MenuDoors doors(MenuDoors::Dungeon, entries);
}  // namespace
