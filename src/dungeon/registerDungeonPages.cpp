#include "dungeon/registerDungeonPages.h"

#include "core/ui/MenuEntry.h"

namespace {
using enum EM_ReddotMsgType;

MenuEntries entries() {
    return {
        // TODO(dungeon): with a red dot while a box of a chapter can be taken, too
        {.widget = "Btn_Dungeon",
         .grid = MenuGrid::Battle,
         .text = "⚔️ Ải Chính",
         .page = UIPageName::DungeonChapterPageNew,
         .reddots = {DailyPve, LegendHavaTimes}},
    };
}
}  // namespace

void registerDungeonPages() { f_RegMenuEntries(&entries); }
