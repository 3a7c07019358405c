#include "battle/AFKPool.h"
#include "battle/PageNames.h"
#include "core/ui/MenuEntry.h"
#include "core/ui/UIFeedback.h"

namespace {
// What he has earned is on its page from the first moment.
void openAFK() {
    DataPool::m_AFKPool->f_QueryAFKTimeInfo({Callback<>([] { f_OpenPage(UIPageName::AFKInfoPage); }),
                                             Callback<int>([](int result) { Ui_Trip(f_GetError(result)); })});
}

MenuEntries entries() {
    return {
        {.widget = "BtnAFK",
         .grid = MenuGrid::More,
         .text = "Treo Máy",
         .sprite = std::string(UIPageName::AFKInfoPage),
         .openFrom = f_GetSysShownLevel(EM_SysOpenLevel::AFK),
         .hasReddot = [] { return DataPool::m_AFKPool->afkTime() == DataPool::m_AFKPool->f_GetMostTime(); },
         .entered = openAFK,
         .refresh = [] { DataPool::m_AFKPool->f_QueryAFKTimeInfo({}); }},
    };
}

const MenuDoors doors(MenuDoors::Battle, entries);
}  // namespace
